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
 * Who is logged in. Their profile is missing for a moment after the app's start, and while a newer one is
 * on its way. Nothing when none comes.
 */
export async function findMember(loginToken: string): Promise<MemberProfile | undefined> {
  const findHeld = () => store.getState().memberProfile.memberProfile?.content
  if (!findHeld()) {
    // One that is on its way may fail in silence.
    await profileHasSettled()
    if (await isStillLoggedIn(loginToken)) requestMissingProfile(loginToken)
    await profileHasSettled()
  }
  return findHeld()
}
