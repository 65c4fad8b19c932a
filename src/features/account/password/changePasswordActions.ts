import { createAction } from '@reduxjs/toolkit'
import type { ResponseEnvelope } from '@/core/requests/request'

export type PasswordChange = {
  /** The member's login. */
  token: string
  oldPassword: string
  newPassword: string
  confirmNewPassword: string
}

/** What the service says of a new password, or the app while it is typed. */
export type PasswordOutcome = Pick<ResponseEnvelope, 'status' | 'message'> & {
  /** The rules that it breaks, in their order. */
  errorMessageFlags: readonly boolean[]
  /** Whether it may be typed again; missing where that is settled. */
  enableConfirmNewPasswordField?: boolean
}

export const changePassword = {
  request: createAction<PasswordChange>('CHANGE_PASSWORD_REQUEST'),
  loaded: createAction<PasswordOutcome>('CHANGE_PASSWORD_REQUEST_SUCCESS'),
  /** Also answers each check while the new password is typed, a passed one included. */
  failed: createAction<unknown>('CHANGE_PASSWORD_REQUEST_ERROR'),
}

export const changePasswordCreators = {
  changePasswordInitForm: createAction('CHANGE_PASSWORD_INIT_FLAGS'),
  changePassword: changePassword.request,
  changePasswordInputValidation: createAction<string>('CHANGE_PASSWORD_REQUEST_INPUT_CHECK'),
}
