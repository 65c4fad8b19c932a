import { memberService } from '@/core/member/memberService'
import { findRefusal } from '@/core/requests/refusalText'
import { getUserLogin } from '@/core/session/session'
import { store } from '@/core/state'
import { memberProfile } from './memberProfileActions'

/**
 * Brings the profile up to date without taking it away meanwhile. A failure leaves it as it is, and lays no
 * alert over what the page says, that something was paid for one.
 */
export async function refreshProfile() {
  const held = store.getState().memberProfile.memberProfile
  try {
    const loginToken = await getUserLogin()
    if (!held || !loginToken) return
    const reply = await memberService.memberProfile(loginToken, { isSilent: true })
    // Another member, or a newer profile, may have come first.
    const isStillHeld = store.getState().memberProfile.memberProfile === held
    if (isStillHeld && !findRefusal(reply)) store.dispatch(memberProfile.refreshed(reply))
  } catch {
    // The next visit tries again.
  }
}
