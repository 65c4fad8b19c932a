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

/** Waits for the profile, which is missing for a moment while it is loaded. Undefined if that fails. */
export async function findMember(loginToken: string): Promise<MemberProfile | undefined> {
  const findHeld = () => store.getState().memberProfile.memberProfile?.content
  if (!findHeld()) {
    // The request that is running may fail silently.
    await profileHasSettled()
    if (await isStillLoggedIn(loginToken)) requestMissingProfile(loginToken)
    await profileHasSettled()
  }
  // Another member may have logged in meanwhile.
  return (await isStillLoggedIn(loginToken)) ? findHeld() : undefined
}
