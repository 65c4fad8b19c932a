import { createAction } from '@reduxjs/toolkit'
import type { LongLanguageCode } from '@/core/language/languageCodes'

/** What screens ask for. */
export const actionCreators = {
  /** Loads what the member has earned and spent. */
  fetchActivityHistory: createAction(
    'POINT_BALANCE_ACTIVITY_HISTORY_REQUEST',
    (vipLanguage: LongLanguageCode, loginToken: string) => ({
      payload: { vipLanguage, loginToken },
    }),
  ),
}
