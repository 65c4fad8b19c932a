import type { MemberProfile } from '@/core/member/memberReplies'
import { answered } from '@/core/runWorkers'
import { isStillLoggedIn } from '@/core/session/session'
import { store } from '@/core/state'
import {
  actionCreators as memberProfileActions,
  memberProfile,
} from '@/features/account/profile/memberProfileActions'
import { localLogout } from './localLogout'
import { actionCreators as loginActions, firstLogin, login } from './loginActions'

type CompletedLogin = { member: MemberProfile; isFirstLogin: boolean }

/** The service no longer knows the token that it has only just issued. */
const isSessionRefused = (status: string) => status === 'F002' || status === 'F006'

/**
 * Gathers what the app has to know of somebody who has just logged in. Answers nothing for a login
 * that does not hold.
 */
export async function completeLogin(loginToken: string): Promise<CompletedLogin | undefined> {
  // Who has only logged in once more is known.
  const held = store.getState().memberProfile.memberProfile
  const [profile, first] = await Promise.all([
    held
      ? memberProfile.loaded(held)
      : answered(store.dispatch(memberProfileActions.getMemberProfile(loginToken))),
    answered(store.dispatch(loginActions.checkFirstLogin(loginToken))),
  ])
  // By now somebody else may have logged in.
  if (!(await isStillLoggedIn(loginToken))) return undefined
  const check = firstLogin.loaded.match(first) ? first.payload : undefined
  if (memberProfile.loaded.match(profile) && !(check && isSessionRefused(check.status))) {
    return { member: profile.payload.content, isFirstLogin: check?.content?.result === true }
  }
  void localLogout()
  // Without a profile there is nothing to go on with, and the form says why.
  if (memberProfile.failed.match(profile)) store.dispatch(login.failed(profile.payload))
  return undefined
}
