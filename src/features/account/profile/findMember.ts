import type { MemberProfile } from '@/core/member/memberReplies'
import { isStillLoggedIn } from '@/core/session/session'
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
 * The current member's profile. It is missing for a moment after the app's start, and while a newer one is
 * loaded, so this waits for it. Undefined if it can't be loaded.
 */
export async function findMember(loginToken: string): Promise<MemberProfile | undefined> {
  const findHeld = () => store.getState().memberProfile.memberProfile?.content
  if (!findHeld()) {
    // The request that is running may fail silently.
    await profileHasSettled()
    if (await isStillLoggedIn(loginToken)) requestMissingProfile(loginToken)
    await profileHasSettled()
  }
  return findHeld()
}
