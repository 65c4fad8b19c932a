import { isSessionOver } from '@/core/requests/refusalText'
import { answered } from '@/core/runWorkers'
import { isStillLoggedIn } from '@/core/session/session'
import { store } from '@/core/state'
import { findMember } from '@/features/account/profile/findMember'
import { localLogout } from './localLogout'
import { actionCreators as loginActions, firstLogin, login } from './loginActions'

/** Loads what the app needs to know of a new login. Returns undefined if it is not valid. */
export async function completeLogin(loginToken: string) {
  const [, first] = await Promise.all([
    findMember(loginToken),
    answered(store.dispatch(loginActions.checkFirstLogin(loginToken))),
  ])
  // Another member may have logged in meanwhile.
  if (!(await isStillLoggedIn(loginToken))) return undefined
  const check = firstLogin.loaded.match(first) ? first.payload : undefined
  const { memberProfile: profile, error } = store.getState().memberProfile
  if (profile && !isSessionOver(check)) return { isFirstLogin: check?.content?.result === true }
  void localLogout()
  // Without a profile the login can't continue, and the form shows why.
  if (!profile) store.dispatch(login.failed(error))
  return undefined
}
