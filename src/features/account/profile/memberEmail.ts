import { validateEmail } from '@/core/values/validation'

/** An unchanged address is always accepted, so that nobody has to replace an unusual one. */
export const isAcceptedEmail = (email: string, knownEmail?: string | null) =>
  email === knownEmail || validateEmail(email)
