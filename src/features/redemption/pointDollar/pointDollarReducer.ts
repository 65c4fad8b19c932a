import { createReducer } from '@reduxjs/toolkit'
import { pointDollarRate } from './pointDollarActions'

type PointDollarState = {
  /** 0 while it is being loaded, null after a failure. */
  conversionRate: number | null
  isLoading: boolean
  /** Write-only. The last error, even after later successes. */
  error: unknown
}

declare module '@/core/state' {
  interface AppState {
    pointDollarConversionRate: PointDollarState
  }
}

const initialState: PointDollarState = { conversionRate: 0, isLoading: false, error: null }

export const pointDollarReducer = createReducer(initialState, builder => {
  builder
    .addCase(pointDollarRate.request, state => ({ ...state, conversionRate: 0, isLoading: true }))
    .addCase(pointDollarRate.loaded, (state, { payload }) => ({
      ...state,
      conversionRate: payload,
      isLoading: false,
    }))
    .addCase(pointDollarRate.failed, (_state, { payload }) => ({
      conversionRate: null,
      isLoading: false,
      error: payload,
    }))
})
