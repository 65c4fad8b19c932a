import { validateEmail } from '@/core/values/validation'

/**
 * The address that the member service already has is not questioned: who only moves house need not
 * change an address of a kind that the rule doesn't know.
 */
export const isAcceptedEmail = (email: string, knownEmail?: string | null) =>
  email === knownEmail || validateEmail(email)
