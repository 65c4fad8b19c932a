import { createAction } from '@reduxjs/toolkit'
import type { MemberId } from '@/core/member/memberReplies'
import type { CardPayment, ParkingStay } from '@/features/parking/service/parkingGateway'
import {
  getPaymentStatusFromCode,
  PARKING_PAYMENT_FAILED,
  PARKING_PAYMENT_SUCCESS,
  type ParkingPaymentStatus,
} from './parkingPaymentStatus'

type Outcome = {
  status: ParkingPaymentStatus
  /** How many minutes the car may still stay. */
  gracePeriod: number
  error?: unknown
}

export const onlinePayment = {
  succeeded: createAction<Outcome>('ONLINE_PAYMENT_SUCCESS'),
  failed: createAction<Outcome>('ONLINE_PAYMENT_FAILED'),
}

export const onlinePaymentActions = {
  /** Opens the gate for a car without a fee. */
  requestCheckoutPayment: createAction<ParkingStay>('CHECKOUT_PAYMENT_REQUEST'),
  requestTokenizedOnlinePayment: createAction<CardPayment>('TOKENIZED_ONLINE_PAYMENT_REQUEST'),
  /** Requests the result of an order that was to be paid by WeChat. */
  checkOnlinePaymentStatus: createAction<{ memberId: MemberId; orderId: string | null }>(
    'CHECK_ONLINE_PAYMENT',
  ),
  onlinePaymentSuccess: (gracePeriod: number) =>
    onlinePayment.succeeded({ status: PARKING_PAYMENT_SUCCESS, gracePeriod }),
  onlinePaymentFail(code: unknown, error: unknown = null) {
    const named = getPaymentStatusFromCode(code)
    // Only the number 1 means success, not the text "1".
    const status = named === PARKING_PAYMENT_SUCCESS ? PARKING_PAYMENT_FAILED : named
    return onlinePayment.failed({ status, gracePeriod: 0, error })
  },
  resetPaymentResult: createAction('RESET_PAYMENT_RESULT'),
}
