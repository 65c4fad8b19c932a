import { createAction } from '@reduxjs/toolkit'
import type { ResponseEnvelope } from '@/core/requests/request'

export type PasswordChange = {
  token: string
  oldPassword: string
  newPassword: string
  confirmNewPassword: string
}

/** The result of a change, or of a check while the new password is typed. */
export type PasswordOutcome = Pick<ResponseEnvelope, 'status' | 'message'> & {
  /** For each rule, whether the password breaks it. */
  errorMessageFlags: readonly boolean[]
  /** Whether the repeated password may be typed; undefined if that is not affected. */
  enableConfirmNewPasswordField?: boolean
}

export const changePassword = {
  request: createAction<PasswordChange>('CHANGE_PASSWORD_REQUEST'),
  loaded: createAction<PasswordOutcome>('CHANGE_PASSWORD_REQUEST_SUCCESS'),
  /** Also dispatched for each check while the new password is typed, even if it has passed. */
  failed: createAction<unknown>('CHANGE_PASSWORD_REQUEST_ERROR'),
}

export const changePasswordCreators = {
  changePasswordInitForm: createAction('CHANGE_PASSWORD_INIT_FLAGS'),
  changePassword: changePassword.request,
  changePasswordInputValidation: createAction<string>('CHANGE_PASSWORD_REQUEST_INPUT_CHECK'),
}
