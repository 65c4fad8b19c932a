import { i18n, type TextKey } from '@/core/language/i18n'

type LoginField = 'phonePrefix' | 'phone' | 'password'

/** A mistake that the app finds by itself, in the form of a refusal by the member service. */
export type LoginFormError = {
  status: 'E000'
  message: [string]
  content: null
  haveFormErrors: true
  fieldError: LoginField
  reDirect: false
}

export function createFormError(fieldError: LoginField, text: TextKey): LoginFormError {
  return {
    status: 'E000',
    message: [i18n.t(text)],
    content: null,
    haveFormErrors: true,
    fieldError,
    reDirect: false,
  }
}

export function getFieldAtFault(error: unknown): LoginField | undefined {
  return ((error ?? {}) as Partial<LoginFormError>).fieldError
}
