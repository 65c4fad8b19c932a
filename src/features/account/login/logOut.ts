import { findLogin } from '@/core/session/session'
import { store } from '@/core/state'
import { actionCreators as inboxActions } from '@/features/inbox/inboxActions'
import { localLogout } from './localLogout'

/** Logs the member out of the push back end, which needs the login's token, and then on this phone. */
export async function logOut() {
  const loginToken = await findLogin()
  const { vipLanguage } = store.getState().settings
  store.dispatch(inboxActions.logoutFromNotificationService(vipLanguage, loginToken))
  await localLogout()
}
