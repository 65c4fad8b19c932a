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

type AutopaySetting = {
  memberId: MemberId
  verifyToken: string
  /** 0 for on, 2 for off. */
  autopayStatus: 0 | 2
}

export const autopaySetting = {
  request: createAction<AutopaySetting>('SET_AUTOPAY_STATUS_REQUEST'),
  loaded: createAction('SET_AUTOPAY_STATUS_SUCCESS', (data: Pick<AutopayReply, 'FA'>) => ({
    payload: { data },
  })),
  failed: createAction<unknown>('SET_AUTOPAY_STATUS_FAILED'),
}

type PaidCar = { token: string; carPlate: string; cardType?: number; cardNo?: string }

/** How long a car may stay once it is paid for, in minutes. */
const HARD_CODE_GRACE_PERIOD = 15

export const memberParkingActions = {
  requestParkedCarList: parkedCarList.request,
  /** Brings the parked cars up to date, and keeps the old list meanwhile. */
  refreshCarInfoAfterPayment: createAction(
    'REFRESH_CAR_INFO_AFTER_PAYMENT',
    ({ token, carPlate, cardType, cardNo }: PaidCar) => ({
      payload: { token, lpn: carPlate, cardType, cardNo },
    }),
  ),
  updateGracePeriod: createAction('UPDATE_GRACE_PERIOD', () => ({
    payload: HARD_CODE_GRACE_PERIOD,
  })),
  getAutopayStatus: autopayStatus.request,
  setAutopayStatus: autopaySetting.request,
}
