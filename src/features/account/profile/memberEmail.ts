import { validateEmail } from '@/core/values/validation'

/**
 * An unchanged address is always accepted: members who only change their postal address need not replace an
 * unusual e-mail address.
 */
export const isAcceptedEmail = (email: string, knownEmail?: string | null) =>
  email === knownEmail || validateEmail(email)
