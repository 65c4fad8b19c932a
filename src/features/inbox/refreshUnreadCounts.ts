import { findLogin } from '@/core/session/session'
import { store } from '@/core/state'
import { actionCreators } from './inboxActions'

/** Counts what this phone and whoever is logged in have not read. */
export async function refreshUnreadCounts() {
  const { vipLanguage } = store.getState().settings
  // A token that cannot be read counts as logged out.
  const loginToken = await findLogin()
  store.dispatch(actionCreators.fetchInboxUnreadCount(vipLanguage, loginToken))
}
