import { createReducer } from '@reduxjs/toolkit'
import { addRequestCases } from '@/core/requestCases'
import {
  changePassword,
  changePasswordCreators,
  type PasswordOutcome,
} from './changePasswordActions'

type ChangePasswordState = {
  /** The outcome of a successful change. */
  password: PasswordOutcome | null
  /** Write-only. */
  isLoading: boolean
  /** A `PasswordOutcome`, or why there is none. */
  error: unknown
}

declare module '@/core/state' {
  interface AppState {
    changePasswordInfo: ChangePasswordState
  }
}

const initialState: ChangePasswordState = { password: null, isLoading: false, error: null }

export const changePasswordReducer = createReducer(initialState, builder => {
  // The marks beside the rules stay while the password is sent.
  addRequestCases(builder, changePassword, 'password', initialState, {
    keeps: 'whileLoading',
    keepsError: 'whileLoading',
  })
  builder.addCase(changePasswordCreators.changePasswordInitForm, () => initialState)
})
