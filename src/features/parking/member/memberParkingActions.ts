import { createAction } from '@reduxjs/toolkit'
import type { MemberId } from '@/core/member/memberReplies'
import type { AutopayReply, CarLists } from './memberParkingReducer'

/** The member's registered plates, and which of the cars are parked in a mall. */
export const parkedCarList = {
  request: createAction<{ token: string | null }>('PARKED_CAR_LIST_REQUEST'),
  loaded: createAction<CarLists>('PARKED_CAR_LIST_SUCCESS'),
  failed: createAction<unknown>('PARKED_CAR_LIST_FAILED'),
}

/** Whether parking fees are paid by themselves, and which could not be. */
export const autopayStatus = {
  request: createAction<{ memberId: MemberId; verifyToken: string }>('GET_AUTOPAY_STATUS_REQUEST'),
  loaded: createAction('GET_AUTOPAY_STATUS_SUCCESS', (data: AutopayReply) => ({
    payload: { data },
  })),
  failed: createAction<unknown>('GET_AUTOPAY_STATUS_FAILED'),
}

export const memberParkingActions = {
  requestParkedCarList: parkedCarList.request,
  getAutopayStatus: autopayStatus.request,
}
