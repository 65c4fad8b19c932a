import { findLogin } from '@/core/session/session'
import { store } from '@/core/state'
import { actionCreators as inboxActions } from '@/features/inbox/inboxActions'
import { localLogout } from './localLogout'

/** The push back end wants to know by which login. */
export function logOutOfPush(loginToken: string | null) {
  const { vipLanguage } = store.getState().settings
  store.dispatch(inboxActions.logoutFromNotificationService(vipLanguage, loginToken))
}

/** Logs the member out of the push back end and of this phone. */
export async function logOut() {
  logOutOfPush(await findLogin())
  await localLogout()
}
