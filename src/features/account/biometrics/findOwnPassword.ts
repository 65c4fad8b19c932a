import { findLogin } from '@/core/session/session'
import { findMember } from '@/features/account/profile/findMember'
import { credentialKeychain, toUsername } from './credentialKeychain'

/** The stored password of the current member; undefined if it belongs to somebody else. */
export async function findOwnPassword(): Promise<string | undefined> {
  const loginToken = await findLogin()
  const member = loginToken ? await findMember(loginToken) : undefined
  const entry = member && (await credentialKeychain.loadPassword())
  return entry && entry.username === toUsername(member) ? entry.password : undefined
}
