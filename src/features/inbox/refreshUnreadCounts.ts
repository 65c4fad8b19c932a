import { findLogin } from '@/core/session/session'
import { store } from '@/core/state'
import { actionCreators } from './inboxActions'

export async function refreshUnreadCounts() {
  const { vipLanguage } = store.getState().settings
  // If the login can't be read, the user counts as a guest.
  const loginToken = await findLogin()
  store.dispatch(actionCreators.fetchInboxUnreadCount(vipLanguage, loginToken))
}
