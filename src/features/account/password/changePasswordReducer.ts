import { createReducer } from '@reduxjs/toolkit'
import {
  changePassword,
  changePasswordCreators,
  type PasswordOutcome,
} from './changePasswordActions'

type ChangePasswordState = {
  /** The outcome of a successful change. */
  password: PasswordOutcome | null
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
  builder
    // The marks of the new password stay while it is sent.
    .addCase(changePassword.request, state => ({ ...state, isLoading: true }))
    .addCase(changePassword.loaded, (_state, { payload }) => ({
      ...initialState,
      password: payload,
    }))
    .addCase(changePassword.failed, (_state, { payload }) => ({ ...initialState, error: payload }))
    .addCase(changePasswordCreators.changePasswordInitForm, () => initialState)
})
