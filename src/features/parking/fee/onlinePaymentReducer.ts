import { createReducer, isAnyOf } from '@reduxjs/toolkit'
import { onlinePayment, onlinePaymentActions } from './onlinePaymentActions'
import type { ParkingPaymentStatus } from './parkingPaymentStatus'

type OnlinePaymentState = {
  /** Write-only. How the last parking payment ended; null while that is not known. */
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

const { requestCheckoutPayment, requestTokenizedOnlinePayment, checkOnlinePaymentStatus } =
  onlinePaymentActions

export const onlinePaymentReducer = createReducer(initialState, builder => {
  builder
    .addCase(onlinePaymentActions.resetPaymentResult, () => initialState)
    .addMatcher(
      isAnyOf(requestCheckoutPayment, requestTokenizedOnlinePayment, checkOnlinePaymentStatus),
      // Without the old status, a payment that ends like the last one still shows as a change.
      () => ({ ...initialState, isWaitingPaymentResult: true }),
    )
    .addMatcher(isAnyOf(onlinePayment.succeeded, onlinePayment.failed), (state, { payload }) => ({
      ...state,
      ...payload,
      isWaitingPaymentResult: false,
    }))
})
