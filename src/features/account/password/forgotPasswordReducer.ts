import { createReducer } from '@reduxjs/toolkit'
import { addRequestCases } from '@/core/requestCases'
import type { ResponseEnvelope } from '@/core/requests/request'
import { actionCreators, forgotPassword } from '@/features/account/login/loginActions'

type ForgotPasswordState = {
  /** The service's answer, whether it has sent a new password or not. */
  forgotPassword: ResponseEnvelope | null
  /** Write-only. */
  isLoading: boolean
  /** Write-only. */
  error: unknown
}

declare module '@/core/state' {
  interface AppState {
    forgotPasswordInfo: ForgotPasswordState
  }
}

const initialState: ForgotPasswordState = { forgotPassword: null, isLoading: false, error: null }

export const forgotPasswordReducer = createReducer(initialState, builder => {
  addRequestCases(builder, forgotPassword, 'forgotPassword', initialState)
  builder.addCase(actionCreators.initFlagForgotPassword, () => initialState)
})
