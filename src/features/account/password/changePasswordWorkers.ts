import { i18n } from '@/core/language/i18n'
import { memberService } from '@/core/member/memberService'
import { worker } from '@/core/workers'
import { createFormError } from '@/features/account/login/loginErrors'
import {
  changePassword,
  changePasswordCreators,
  type PasswordChange,
  type PasswordOutcome,
} from './changePasswordActions'
import { passwordRules } from './passwordRules'

function checkNewPassword(password: string): PasswordOutcome {
  const broken = passwordRules.filter(({ isMet }) => !isMet(password))
  return {
    status: 'E000',
    message: broken.map(({ text }) => i18n.t(text)),
    errorMessageFlags: passwordRules.map(rule => broken.includes(rule)),
    enableConfirmNewPasswordField: broken.length === 0,
  }
}

function findFormError({ oldPassword, newPassword, confirmNewPassword }: PasswordChange) {
  if (!oldPassword) return createFormError('current_password', 'txt_password_empty')
  if (!newPassword) return createFormError('new_password', 'txt_password_empty')
  if (!confirmNewPassword) return createFormError('confirm_new_password', 'txt_password_empty')
  if (newPassword === confirmNewPassword) return undefined
  return createFormError('confirm_new_password', 'txt_password_mismatch')
}

async function sendChange(change: PasswordChange) {
  const formError = findFormError(change)
  if (formError) {
    return changePassword.failed({ ...formError, errorMessageFlags: passwordRules.map(() => true) })
  }
  try {
    const { token, oldPassword, newPassword } = change
    const reply = await memberService.changePassword(token, oldPassword, newPassword)
    const outcome = { ...reply, errorMessageFlags: passwordRules.map(() => false) }
    return reply.status === 'S000' ? changePassword.loaded(outcome) : changePassword.failed(outcome)
  } catch (error) {
    return changePassword.failed(error)
  }
}

export const changePasswordWorkers = [
  worker(changePassword.request, async ({ payload }, { dispatch }) =>
    dispatch(await sendChange(payload)),
  ),
  worker(changePasswordCreators.changePasswordInputValidation, ({ payload }, { dispatch }) =>
    dispatch(
      payload
        ? changePassword.failed(checkNewPassword(payload))
        : changePasswordCreators.changePasswordInitForm(),
    ),
  ),
]
