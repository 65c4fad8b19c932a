import { createAction } from '@reduxjs/toolkit'
import type { LongLanguageCode } from '@/core/language/languageCodes'
import type { MyRecords, PickupOrderStatus } from './diningReducer'

/** The member's queue tickets and table bookings, with what the restaurants say about them now. */
export const myRecords = {
  request: createAction('DINING_MY_RECORDS_REQUEST'),
  loaded: createAction<MyRecords>('DINING_MY_RECORDS_REQUEST_SUCCESS'),
  failed: createAction<unknown>('DINING_MY_RECORDS_REQUEST_ERROR'),
}

/** How far the meals are that the member picks up. */
export const pickupOrderStatus = {
  request: createAction(
    'PICKUP_REAL_TIME_ORDER_STATUS',
    (token: string, mallId: string, lang: LongLanguageCode) => ({
      payload: { token, mallId, lang },
    }),
  ),
  loaded: createAction(
    'PICKUP_REAL_TIME_ORDER_SUCCESS',
    (realTimeOrderStatus: PickupOrderStatus[]) => ({ payload: { realTimeOrderStatus } }),
  ),
  failed: createAction<unknown>('PICKUP_RECORD_ERROR'),
}

export const actionCreators = {
  fetchMyRecords: myRecords.request,
  /** Forgets tickets and bookings that are over, but for the latest. */
  removeOldRecords: createAction('DINING_MY_RECORDS_REMOVE_OLD_RECORDS'),
  fetchPickupRealTimeOrderStatus: pickupOrderStatus.request,
}
