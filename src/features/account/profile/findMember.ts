import type { MemberProfile } from '@/core/member/memberReplies'
import { answered } from '@/core/runWorkers'
import { store } from '@/core/state'
import { memberProfile } from './memberProfileActions'

/** Who is logged in, also while the profile is being loaded anew. */
export async function findMember(loginToken: string): Promise<MemberProfile | undefined> {
  const held = store.getState().memberProfile.memberProfile
  if (held) return held.content
  const answer = await answered(store.dispatch(memberProfile.request(loginToken)))
  return memberProfile.loaded.match(answer) ? answer.payload.content : undefined
}
