import { createAction } from '@reduxjs/toolkit'
import type { LongLanguageCode } from '@/core/language/languageCodes'
import type { PointsTransaction } from '@/core/member/memberReplies'

export const activityHistory = {
  request: createAction(
    'POINT_BALANCE_ACTIVITY_HISTORY_REQUEST',
    (vipLanguage: LongLanguageCode, loginToken: string) => ({
      payload: { vipLanguage, loginToken },
    }),
  ),
  loaded: createAction<PointsTransaction[]>('POINT_BALANCE_ACTIVITY_HISTORY_REQUEST_SUCCESS'),
  failed: createAction<unknown>('POINT_BALANCE_ACTIVITY_HISTORY_REQUEST_ERROR'),
}

export const actionCreators = { fetchActivityHistory: activityHistory.request }
