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

/** What to show for a failed login; nothing where the network alert has said it already. */
export function getLoginErrorText(error: unknown): string | undefined {
  const { message } = (error ?? {}) as { message?: unknown }
  const text: unknown = Array.isArray(message) ? message[0] : undefined
  return typeof text === 'string' ? text : undefined
}

export function getFieldAtFault(error: unknown): LoginField | undefined {
  return ((error ?? {}) as Partial<LoginFormError>).fieldError
}

/** Whether the service, or the app in its place, has turned the login down; false for a lost connection. */
export function isRefusal(error: unknown): boolean {
  return typeof ((error ?? {}) as { status?: unknown }).status === 'string'
}
