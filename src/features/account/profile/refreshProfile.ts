import { memberService } from '@/core/member/memberService'
import { logFailure } from '@/core/reports/reportFailure'
import { findRefusal } from '@/core/requests/refusalText'
import { getUserLogin } from '@/core/session/session'
import { store } from '@/core/state'
import { memberProfile, requestMissingProfile, verifyToken } from './memberProfileActions'

/** It goes on beside what the page says, that something was paid for one. */
const silently = { isSilent: true }

/** Points may have been spent of which the profile knows nothing yet. */
let isOutdated = false

/**
 * Brings the profile up to date without taking it away meanwhile, and asks for one that is missing. A
 * failure leaves all as it is.
 */
export async function refreshProfile() {
  isOutdated = false
  const held = store.getState().memberProfile.memberProfile
  try {
    const loginToken = await getUserLogin()
    if (!loginToken) return
    if (!held) return requestMissingProfile(loginToken, silently)
    const reply = await memberService.memberProfile(loginToken, silently)
    // Another member, or a newer profile, may have come first.
    const isStillHeld = store.getState().memberProfile.memberProfile === held
    if (!isStillHeld || findRefusal(reply)) return
    store.dispatch(memberProfile.refreshed(reply))
    const { verifyToken: token, isLoading } = store.getState().verifyToken
    if (!token && !isLoading) store.dispatch(verifyToken.request(reply, silently))
  } catch (error) {
    isOutdated = true
    logFailure('The profile was not refreshed')(error)
  }
}

/** For pages that show the points: tries again what has failed the last time. */
export const refreshOutdatedProfile = () => void (isOutdated && refreshProfile())
