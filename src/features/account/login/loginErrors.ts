import { i18n, type TextKey } from '@/core/language/i18n'

type FormField =
  | 'phonePrefix'
  | 'phone'
  | 'password'
  | 'email'
  | 'current_password'
  | 'new_password'
  | 'confirm_new_password'

/** A mistake that the app itself has found, in the form of a refusal by the member service. */
export type FormError = {
  status: 'E000'
  message: [string]
  content: null
  haveFormErrors: true
  fieldError: FormField
  reDirect: false
}

export function createFormError(fieldError: FormField, text: TextKey): FormError {
  return {
    status: 'E000',
    message: [i18n.t(text)],
    content: null,
    haveFormErrors: true,
    fieldError,
    reDirect: false,
  }
}

export function getFieldAtFault(error: unknown): FormField | undefined {
  return ((error ?? {}) as Partial<FormError>).fieldError
}
