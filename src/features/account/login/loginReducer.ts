import { createReducer } from '@reduxjs/toolkit'
import { addRequestCases } from '@/core/requestCases'
import type { LoginInfoState } from '@/core/session/sessionState'
import { nameEdit } from '@/features/account/profile/editProfileActions'
import { actionCreators, firstLogin, login, ssoSession } from './loginActions'

const initialState: LoginInfoState = {
  login: null,
  isLoading: false,
  firstLogin: null,
  isFirstLoginLoading: false,
  firstLoginData: null,
  error: null,
  ssoInfo: null,
  isSSOLoading: false,
}

export const loginReducer = createReducer(initialState, builder => {
  builder
    // Otherwise the result of an earlier login would lead this member on.
    .addCase(login.request, state => ({
      ...state,
      isLoading: true,
      firstLogin: null,
      firstLoginData: null,
    }))
    .addCase(login.loaded, (state, { payload }) => ({
      ...state,
      isLoading: false,
      login: payload,
      error: null,
    }))
    // A login that fails or has only begun does not change the valid one.
    .addCase(login.failed, (state, { payload }) => ({
      ...state,
      isLoading: false,
      error: payload,
    }))
    .addCase(actionCreators.initFlagLogin, state => ({
      ...state,
      isLoading: false,
      error: null,
    }))
    .addCase(actionCreators.clearLoginData, () => initialState)

    .addCase(firstLogin.request, state => ({
      ...state,
      firstLogin: null,
      isFirstLoginLoading: true,
      firstLoginData: null,
    }))
    .addCase(firstLogin.loaded, (state, { payload }) => ({
      ...state,
      isFirstLoginLoading: false,
      firstLogin: payload.content?.result ?? false,
      firstLoginData: payload.content ?? null,
      error: null,
    }))
    .addCase(firstLogin.failed, (state, { payload }) => ({
      ...state,
      isFirstLoginLoading: false,
      firstLogin: false,
      firstLoginData: null,
      error: payload,
    }))

    // The form of the first login has been completed.
    .addCase(nameEdit.loaded, state => ({ ...state, firstLogin: false }))

    .addCase(actionCreators.resetSSOData, state => ({ ...state, ssoInfo: null }))
  addRequestCases(builder, ssoSession, 'ssoInfo', initialState, {
    keepsError: 'whileLoading',
    isLoading: 'isSSOLoading',
  })
})
