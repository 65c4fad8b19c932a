import { findLogin } from '@/core/session/session'
import { requestMissingProfile } from './memberProfileActions'

/** The current login, or null for a guest. Loads the profile if it is missing. */
export async function loadMember(): Promise<string | null> {
  const loginToken = await findLogin()
  if (loginToken) requestMissingProfile(loginToken)
  return loginToken
}
