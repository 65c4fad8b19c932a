import { briefly } from '@/core/briefly'
import type { MemberProfile } from '@/core/member/memberReplies'
import { memberService } from '@/core/member/memberService'
import { logFailure } from '@/core/reports/reportFailure'
import { findRefusal } from '@/core/requests/refusalText'
import { unasked } from '@/core/requests/request'
import { getUserLogin } from '@/core/session/session'
import type { MemberProfileReply } from '@/core/session/sessionState'
import { store } from '@/core/state'
import { memberProfile, requestMissingProfile, verifyToken } from './memberProfileActions'

/** Runs in the background, so it shows no alerts. */
const silently = { isSilent: true }

let refreshes = 0
/** The last refresh that has changed the profile. */
let shown: { number: number; profile: MemberProfileReply } | undefined

/** Updates the profile while the old one stays in use, or loads a missing one. A failure changes nothing. */
export async function refreshProfile() {
  const number = ++refreshes
  const held = store.getState().memberProfile.memberProfile
  try {
    const loginToken = await getUserLogin()
    if (!loginToken) return
    if (!held) return requestMissingProfile(loginToken, silently)
    const reply = await memberService.memberProfile(loginToken, silently)
    // Ignores the answer if another member, a save or a newer profile has come first. The result of an
    // earlier refresh does not count as newer.
    const current = store.getState().memberProfile.memberProfile
    const isNewer = current === held || (current === shown?.profile && shown.number < number)
    if (!isNewer || findRefusal(reply)) return
    shown = { number, profile: reply }
    store.dispatch(memberProfile.refreshed(reply))
    store.dispatch(verifyToken.request(reply, unasked))
  } catch (error) {
    logFailure('The profile was not refreshed')(error)
  }
}

/** The profile with what another phone has saved meanwhile, if the service tells soon. */
export async function findNewestProfile(known: MemberProfile): Promise<MemberProfile> {
  await briefly(refreshProfile())
  const newest = store.getState().memberProfile.memberProfile?.content
  // Another member may have logged in meanwhile.
  return newest?.memberId === known.memberId ? newest : known
}

/** For pages that become visible. They load a missing profile themselves. */
export function refreshHeldProfile() {
  if (store.getState().memberProfile.memberProfile) void refreshProfile()
}
