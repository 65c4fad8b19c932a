import { createReducer } from '@reduxjs/toolkit'
import { type Referral, referral } from './referralActions'

type ReferralState = {
  referral: Referral | null
  /** Write-only. */
  error: unknown
}

declare module '@/core/state' {
  interface AppState {
    referral: ReferralState
  }
}

const initialState: ReferralState = { referral: null, error: null }

export const referralReducer = createReducer(initialState, builder => {
  builder
    .addCase(referral.loaded, (_state, { payload }) => ({ referral: payload, error: null }))
    .addCase(referral.failed, (state, { payload }) => ({ ...state, error: payload }))
})
