import { createAction } from '@reduxjs/toolkit'
import type { MemberId } from '@/core/member/memberReplies'
import type { Patience } from '@/core/requests/request'
import type { CarPlace } from '@/features/parking/car/carPlace'
import type { AutopayReply } from '@/features/parking/service/autopayService'
import type { CarLists } from './memberParkingReducer'

/** The member's registered plates, and the cars that are parked in a mall. */
export const parkedCarList = {
  request: createAction(
    'PARKED_CAR_LIST_REQUEST',
    (login: { token: string | null }, patience?: Patience) => ({ payload: login, meta: patience }),
  ),
  loaded: createAction<CarLists & { lpn?: string }>('PARKED_CAR_LIST_SUCCESS'),
  failed: createAction<unknown>('PARKED_CAR_LIST_FAILED'),
}

export type AutopayMember = { memberId: MemberId; verifyToken: string }

/** Whether parking fees are paid automatically, and which could not be collected. */
export const autopayStatus = {
  request: createAction(
    'GET_AUTOPAY_STATUS_REQUEST',
    (member: AutopayMember, patience?: Patience) => ({ payload: member, meta: patience }),
  ),
  loaded: createAction('GET_AUTOPAY_STATUS_SUCCESS', (data: AutopayReply) => ({
    payload: { data },
  })),
  failed: createAction<unknown>('GET_AUTOPAY_STATUS_FAILED'),
}

type AutopaySetting = AutopayMember & {
  /** 0 for on, 2 for off. */
  autopayStatus: 0 | 2
}

export const autopaySetting = {
  request: createAction<AutopaySetting>('SET_AUTOPAY_STATUS_REQUEST'),
  loaded: createAction('SET_AUTOPAY_STATUS_SUCCESS', (data: Partial<AutopayReply>) => ({
    payload: { data },
  })),
  failed: createAction<unknown>('SET_AUTOPAY_STATUS_FAILED'),
}

/** Informs the car parks of a new setting or plate. */
export const autopayUpdate = {
  request: createAction<AutopayMember>('UPDATE_AUTOPAY_STATUS_REQUEST'),
  loaded: createAction<{ data: unknown } | { dataUpdate: unknown }>(
    'UPDATE_AUTOPAY_STATUS_SUCCESS',
  ),
  failed: createAction<unknown>('UPDATE_AUTOPAY_STATUS_FAILED'),
}

export const autopayClearBadDebt = {
  request: createAction('CLEAR_AUTOPAY_BAD_DEBT_REQUEST', (memberId: MemberId, token: string) => ({
    payload: { memberId, verifyToken: token },
  })),
  loaded: createAction('CLEAR_AUTOPAY_BAD_DEBT_SUCCESS', (data: object) => ({
    payload: { data },
  })),
  failed: createAction<unknown>('CLEAR_AUTOPAY_BAD_DEBT_FAILED'),
}

type RefreshedCar = { token: string; carPlate: string; cardType?: number; cardNo?: string }

/** How long a parked car may stay after the payment, in minutes. */
export const HARD_CODE_GRACE_PERIOD = 15

export const memberParkingActions = {
  requestParkedCarList: parkedCarList.request,
  resetParkedCarList: createAction('PARKED_CAR_LIST_RESET'),
  /** Updates the parked cars; the old list stays until the new one arrives. */
  refreshCarInfoAfterPayment: createAction(
    'REFRESH_CAR_INFO_AFTER_PAYMENT',
    ({ token, carPlate, cardType, cardNo }: RefreshedCar) => ({
      payload: { token, lpn: carPlate, cardType, cardNo },
    }),
  ),
  updateGracePeriod: createAction(
    'UPDATE_GRACE_PERIOD',
    ({ carPlate, carParkId }: CarPlace, paidAt: number = Date.now()) => ({
      payload: HARD_CODE_GRACE_PERIOD,
      meta: { paidCar: { carPlate, carParkId }, paidAt },
    }),
  ),
  resetGracePeriod: createAction('RESET_GRACE_PERIOD'),
  getAutopayStatus: autopayStatus.request,
  setAutopayStatus: autopaySetting.request,
  updateAutopayStatus: autopayUpdate.request,
  clearAutopayBadDebt: autopayClearBadDebt.request,
}
