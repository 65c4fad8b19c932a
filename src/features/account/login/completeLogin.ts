import type { MemberProfile } from '@/core/member/memberReplies'
import { answered } from '@/core/runWorkers'
import { isStillLoggedIn } from '@/core/session/session'
import { store } from '@/core/state'
import { memberProfile } from '@/features/account/profile/memberProfileActions'
import { actionCreators, firstLogin, login } from './loginActions'

type CompletedLogin = { member: MemberProfile; isFirstLogin: boolean }

/**
 * Gathers what the app has to know of somebody who has just logged in. Answers nothing for a login
 * that does not hold.
 */
export async function completeLogin(loginToken: string): Promise<CompletedLogin | undefined> {
  const [profile, first] = await Promise.all([
    answered(store.dispatch(memberProfile.request(loginToken))),
    answered(store.dispatch(firstLogin.request(loginToken))),
  ])
  // Without a profile there is nothing to go on with, and the form says why.
  if (memberProfile.failed.match(profile)) {
    store.dispatch(actionCreators.clearLoginData())
    store.dispatch(login.failed(profile.payload))
  }
  // By now the service may have refused the login, or somebody else have begun one.
  if (!memberProfile.loaded.match(profile) || !(await isStillLoggedIn(loginToken))) return undefined
  const isFirstLogin = firstLogin.loaded.match(first) && first.payload.content?.result === true
  return { member: profile.payload.content, isFirstLogin }
}
