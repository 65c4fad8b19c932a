import { findLogin } from '@/core/session/session'
import { store } from '@/core/state'
import { actionCreators } from './inboxActions'

/** Counts the unread messages on this phone, and those of the member. */
export async function refreshUnreadCounts() {
  const { vipLanguage } = store.getState().settings
  // If the login can't be read, the user counts as a guest.
  const loginToken = await findLogin()
  store.dispatch(actionCreators.fetchInboxUnreadCount(vipLanguage, loginToken))
}
