import { logFailure } from '@/core/reports/reportFailure'
import { findLogin } from '@/core/session/session'
import { findMember } from '@/features/account/profile/findMember'
import { credentialKeychain, toUsername } from './credentialKeychain'

/** What biometric login has stored for this member; undefined if it belongs to somebody else. */
async function findOwnEntry(loginToken: string | null) {
  const member = loginToken ? await findMember(loginToken) : undefined
  const entry = member && (await credentialKeychain.loadPassword())
  return entry && entry.username === toUsername(member) ? entry : undefined
}

export const findOwnPassword = async () => (await findOwnEntry(await findLogin()))?.password

/** For a password that the service has just accepted, as it may have been changed on another phone. */
export async function renewOwnPassword(loginToken: string, password: string) {
  const entry = await findOwnEntry(loginToken)
  if (!entry) return
  const isKept = credentialKeychain.savePassword(entry.username, password)
  await isKept.catch(logFailure('A new password was not kept'))
}
