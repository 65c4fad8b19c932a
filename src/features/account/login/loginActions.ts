import { createAction } from '@reduxjs/toolkit'
import type { FirstLogin, SsoSession } from '@/core/member/memberReplies'
import type { ResponseEnvelope } from '@/core/requests/request'
import { clearLoginData } from '@/core/session/memberSlice'

export type LoginForm = { phonePrefix: string; phone: string; password: string }

const ofLogin = (loginToken: string) => ({ payload: { loginToken } })

export const login = {
  request: createAction<LoginForm>('LOGIN_REQUEST'),
  loaded: createAction<ResponseEnvelope<string>>('LOGIN_REQUEST_SUCCESS'),
  failed: createAction<unknown>('LOGIN_REQUEST_ERROR'),
}

export const firstLogin = {
  request: createAction('CHECK_FIRST_LOGIN_REQUEST', ofLogin),
  loaded: createAction<ResponseEnvelope<FirstLogin | null>>('CHECK_FIRST_LOGIN_REQUEST_SUCCESS'),
  failed: createAction<unknown>('CHECK_FIRST_LOGIN_REQUEST_ERROR'),
}

/** A login to a partner's app. */
export const ssoSession = {
  request: createAction(
    'SSO_AUTH_REQUEST',
    (loginToken: string, targetAPIKey: string, TargetAppId: string) => ({
      payload: { loginToken, targetAPIKey, TargetAppId },
    }),
  ),
  loaded: createAction<SsoSession>('SSO_AUTH_REQUEST_SUCCESS'),
  failed: createAction<unknown>('SSO_AUTH_REQUEST_ERROR'),
}

type ForgotPasswordForm = { phonePrefix: string; phone: string; email: string }

/** Sends a new password by e-mail. */
export const forgotPassword = {
  request: createAction<ForgotPasswordForm>('FORGOT_PASSWORD_REQUEST'),
  /** For every answer of the service, even a refusal. */
  loaded: createAction<ResponseEnvelope>('FORGOT_PASSWORD_SUCCESS'),
  failed: createAction<unknown>('FORGOT_PASSWORD_ERROR'),
}

export const actionCreators = {
  login: login.request,
  /** Discards the result of the last attempt to log in, and stops the current one. */
  initFlagLogin: createAction('LOGIN_REQUEST_INIT_FLAGS'),
  clearLoginData,
  checkFirstLogin: firstLogin.request,
  resetSSOData: createAction('SSO_AUTH_RESET'),
  authSSO: ssoSession.request,
  forgotPassword: forgotPassword.request,
  initFlagForgotPassword: createAction('FORGOT_PASSWORD_INIT_FLAGS'),
}
