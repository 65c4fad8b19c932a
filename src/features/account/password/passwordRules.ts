import type { TextKey } from '@/core/language/i18n'
import { containsAlphaNumeric, isNum } from '@/core/values/validation'

type PasswordRule = { text: TextKey; isMet: (password: string) => boolean }

export const MAX_PASSWORD_LENGTH = 12

/** For the password that an iPhone suggests, which would otherwise contain hyphens. */
export const SUGGESTION_RULES =
  'minlength: 8; maxlength: 12; required: upper; required: lower; required: digit;'

/** What a new password needs, in the order in which the form lists it. */
export const passwordRules: readonly PasswordRule[] = [
  { text: 'txt_password_requirement_2', isMet: password => password.length >= 8 },
  { text: 'txt_password_requirement_3', isMet: password => password !== password.toLowerCase() },
  {
    text: 'txt_password_requirement_4',
    isMet: password => containsAlphaNumeric(password) && !isNum(password),
  },
]
