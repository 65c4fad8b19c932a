import type { MemberId } from '@/core/member/memberReplies'
import { getMemberId, getUserLogin } from '@/core/session/session'
import { findMember } from './findMember'

/** The member's id, once it is there. Nothing when nobody is logged in, or no profile comes. */
export async function awaitMemberId(): Promise<MemberId | undefined> {
  const loginToken = await getUserLogin()
  if (loginToken) await findMember(loginToken)
  return getMemberId()
}
