import { createReducer, isAnyOf } from '@reduxjs/toolkit'
import { onlinePayment, onlinePaymentActions } from './onlinePaymentActions'
import type { ParkingPaymentStatus } from './parkingPaymentStatus'

type OnlinePaymentState = {
  /** Write-only. The result of the last parking payment; null while it is unknown. */
  status: ParkingPaymentStatus | null
  /** Write-only. */
  gracePeriod: number
  isWaitingPaymentResult: boolean
  /** Write-only. */
  error: unknown
}

declare module '@/core/state' {
  interface AppState {
    onlinePayment: OnlinePaymentState
  }
}

const initialState: OnlinePaymentState = {
  status: null,
  gracePeriod: 0,
  isWaitingPaymentResult: false,
  error: null,
}

const { requestCheckoutPayment, requestTokenizedOnlinePayment } = onlinePaymentActions

export const onlinePaymentReducer = createReducer(initialState, builder => {
  builder
    .addCase(onlinePaymentActions.resetPaymentResult, () => initialState)
    .addMatcher(
      // Not for a question about a payment by WeChat, which may outlast its page and must not lock others.
      isAnyOf(requestCheckoutPayment, requestTokenizedOnlinePayment),
      // The old status is removed, so that the same result counts as a change.
      () => ({ ...initialState, isWaitingPaymentResult: true }),
    )
    .addMatcher(isAnyOf(onlinePayment.succeeded, onlinePayment.failed), (state, { payload }) => ({
      ...state,
      ...payload,
      isWaitingPaymentResult: false,
    }))
})
