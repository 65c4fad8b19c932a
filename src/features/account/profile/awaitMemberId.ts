import type { MemberId } from '@/core/member/memberReplies'
import { getMemberId, getUserLogin, isStillLoggedIn } from '@/core/session/session'
import { store } from '@/core/state'
import { requestMissingProfile } from './memberProfileActions'

const profileHasSettled = () =>
  new Promise<void>(resolve => {
    function check() {
      if (store.getState().memberProfile.isLoading) return
      unsubscribe()
      resolve()
    }
    const unsubscribe = store.subscribe(check)
    check()
  })

/**
 * The member's id, which is missing for a moment after the app's start and while a newer profile is on
 * its way. Nothing when nobody is logged in, or no profile comes.
 */
export async function awaitMemberId(): Promise<MemberId | undefined> {
  const loginToken = await getUserLogin()
  if (loginToken && !getMemberId()) {
    // One that is on its way may fail in silence.
    await profileHasSettled()
    if (await isStillLoggedIn(loginToken)) requestMissingProfile(loginToken)
    await profileHasSettled()
  }
  return getMemberId()
}
