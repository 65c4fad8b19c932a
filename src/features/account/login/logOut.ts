import { findLogin } from '@/core/session/session'
import { store } from '@/core/state'
import { actionCreators as inboxActions } from '@/features/inbox/inboxActions'
import { localLogout } from './localLogout'

/** Logs the member out of the push back end, which wants to know by which login, and of this phone. */
export async function logOut() {
  const loginToken = await findLogin()
  const { vipLanguage } = store.getState().settings
  store.dispatch(inboxActions.logoutFromNotificationService(vipLanguage, loginToken))
  await localLogout()
}
