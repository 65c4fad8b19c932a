import type { MemberId } from '@/core/member/memberReplies'
import { answered } from '@/core/runWorkers'
import { store } from '@/core/state'
import { awaitMemberId } from '@/features/account/profile/awaitMemberId'
import { verifyToken } from '@/features/account/profile/memberProfileActions'
import { type AutopayMember, memberParkingActions } from './memberParkingActions'

/** The service knows members by a token that comes after their profile, or has not come at all. */
async function findVerifyToken(): Promise<string | null> {
  const state = store.getState()
  const { memberProfile } = state.memberProfile
  if (state.verifyToken.verifyToken || !memberProfile) return state.verifyToken.verifyToken
  const answer = await answered(store.dispatch(verifyToken.request(memberProfile)))
  return verifyToken.loaded.match(answer) ? answer.payload : null
}

/** Who is logged in, as the autopay service knows them; nothing for guests, and while nobody can tell. */
export async function findAutopayMember(): Promise<AutopayMember | undefined> {
  const memberId = await awaitMemberId()
  const token = memberId && (await findVerifyToken())
  return token ? { memberId, verifyToken: token } : undefined
}

/** Switches the payment of parking fees on (0) or off (2). There is no answer where the service was not asked. */
export async function switchAutopay(memberId: MemberId, autopayStatus: 0 | 2) {
  const token = await findVerifyToken()
  if (!token) return undefined
  const setting = { memberId, verifyToken: token, autopayStatus }
  return answered(store.dispatch(memberParkingActions.setAutopayStatus(setting)))
}
