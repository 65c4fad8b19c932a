import { memberService } from '@/core/member/memberService'
import { logFailure } from '@/core/reports/reportFailure'
import { findRefusal } from '@/core/requests/refusalText'
import { getUserLogin } from '@/core/session/session'
import type { MemberProfileReply } from '@/core/session/sessionState'
import { store } from '@/core/state'
import { memberProfile, requestMissingProfile, verifyToken } from './memberProfileActions'

/** It goes on beside what the page says, that something was paid for one. */
const silently = { isSilent: true }

let refreshes = 0
/** The last refresh that has brought a profile. */
let shown: { number: number; profile: MemberProfileReply } | undefined

/**
 * Brings the profile up to date without taking it away meanwhile, and asks for one that is missing. A
 * failure leaves all as it is.
 */
export async function refreshProfile() {
  const number = ++refreshes
  const held = store.getState().memberProfile.memberProfile
  try {
    const loginToken = await getUserLogin()
    if (!loginToken) return
    if (!held) return requestMissingProfile(loginToken, silently)
    const reply = await memberService.memberProfile(loginToken, silently)
    // Another member, a save or a newer profile may have come first. What an earlier refresh has
    // brought is none.
    const current = store.getState().memberProfile.memberProfile
    const isNewer = current === held || (current === shown?.profile && shown.number < number)
    if (!isNewer || findRefusal(reply)) return
    shown = { number, profile: reply }
    store.dispatch(memberProfile.refreshed(reply))
    const { verifyToken: token, isLoading } = store.getState().verifyToken
    if (!token && !isLoading) store.dispatch(verifyToken.request(reply, silently))
  } catch (error) {
    logFailure('The profile was not refreshed')(error)
  }
}

/** The same for pages that come to the front: they ask in their own way for a profile that is missing. */
export function refreshHeldProfile() {
  if (store.getState().memberProfile.memberProfile) void refreshProfile()
}
