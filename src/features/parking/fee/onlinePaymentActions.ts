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
  /** The minutes that the car may still stay. */
  gracePeriod: number
  error?: unknown
}

/** How a parking payment has ended. */
export const onlinePayment = {
  succeeded: createAction<Outcome>('ONLINE_PAYMENT_SUCCESS'),
  failed: createAction<Outcome>('ONLINE_PAYMENT_FAILED'),
}

export const onlinePaymentActions = {
  /** Lets a car out for which nothing is left to pay. */
  requestCheckoutPayment: createAction<ParkingStay>('CHECKOUT_PAYMENT_REQUEST'),
  /** Pays with a registered card. */
  requestTokenizedOnlinePayment: createAction<CardPayment>('TOKENIZED_ONLINE_PAYMENT_REQUEST'),
  /** Asks how an order has ended that WeChat was to pay. */
  checkOnlinePaymentStatus: createAction<{ memberId: MemberId; orderId: string | null }>(
    'CHECK_ONLINE_PAYMENT',
  ),
  onlinePaymentSuccess: (gracePeriod: number) =>
    onlinePayment.succeeded({ status: PARKING_PAYMENT_SUCCESS, gracePeriod }),
  onlinePaymentFail(code: unknown, error: unknown = null) {
    const named = getPaymentStatusFromCode(code)
    // The text "1" is no success.
    const status = named === PARKING_PAYMENT_SUCCESS ? PARKING_PAYMENT_FAILED : named
    return onlinePayment.failed({ status, gracePeriod: 0, error })
  },
  resetPaymentResult: createAction('RESET_PAYMENT_RESULT'),
}
