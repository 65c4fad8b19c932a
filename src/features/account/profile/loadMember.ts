import { findLogin } from '@/core/session/session'
import { requestMissingProfile } from './memberProfileActions'

/** The login of the moment, whose profile is asked for where it is missing. Null for a guest. */
export async function loadMember(): Promise<string | null> {
  const loginToken = await findLogin()
  if (loginToken) requestMissingProfile(loginToken)
  return loginToken
}
