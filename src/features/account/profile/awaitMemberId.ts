import type { MemberId } from '@/core/member/memberReplies'
import { getMemberId, getUserLogin } from '@/core/session/session'
import { findMember } from './findMember'

/** Waits for the member's id. Undefined if nobody is logged in, or the profile can't be loaded. */
export async function awaitMemberId(): Promise<MemberId | undefined> {
  const loginToken = await getUserLogin()
  if (loginToken) await findMember(loginToken)
  return getMemberId()
}
