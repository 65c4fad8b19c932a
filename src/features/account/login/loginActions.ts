import { createAction } from '@reduxjs/toolkit'
import type { FirstLogin, SsoSession } from '@/core/member/memberReplies'
import type { ResponseEnvelope } from '@/core/requests/request'

export type LoginForm = { phonePrefix: string; phone: string; password: string }

/** What screens ask for. */
export const actionCreators = {
  login: createAction<LoginForm>('LOGIN_REQUEST'),
  /** Forgets the last login and its error, not the token kept on the phone. */
  initFlagLogin: createAction('LOGIN_REQUEST_INIT_FLAGS'),
  clearLoginData: createAction('LOGIN_DATA_CLEAR'),
  checkFirstLogin: createAction('CHECK_FIRST_LOGIN_REQUEST', (loginToken: string) => ({
    payload: { loginToken },
  })),
  resetSSOData: createAction('SSO_AUTH_RESET'),
  authSSO: createAction(
    'SSO_AUTH_REQUEST',
    (loginToken: string, targetAPIKey: string, TargetAppId: string) => ({
      payload: { loginToken, targetAPIKey, TargetAppId },
    }),
  ),
}

/** What the workers answer. */
export const loginAnswers = {
  loggedIn: createAction<ResponseEnvelope<string>>('LOGIN_REQUEST_SUCCESS'),
  loginFailed: createAction<unknown>('LOGIN_REQUEST_ERROR'),
  firstLoginChecked: createAction<ResponseEnvelope<FirstLogin | null>>(
    'CHECK_FIRST_LOGIN_REQUEST_SUCCESS',
  ),
  firstLoginCheckFailed: createAction<unknown>('CHECK_FIRST_LOGIN_REQUEST_ERROR'),
  ssoAuthorised: createAction<SsoSession>('SSO_AUTH_REQUEST_SUCCESS'),
  ssoFailed: createAction<unknown>('SSO_AUTH_REQUEST_ERROR'),
}
