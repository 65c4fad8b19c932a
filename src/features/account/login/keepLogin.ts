import { setStorageText } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { store } from '@/core/state'
import { actionCreators as inboxActions } from '@/features/inbox/inboxActions'

/** Stores a new login for the next start, and has the member's messages sent to it. */
export async function keepLogin(loginToken: string) {
  // If the phone can't store the login, the member is logged in for this run only.
  await setStorageText(storageKeys.API_TOKEN, loginToken).catch(() => undefined)
  const { vipLanguage } = store.getState().settings
  store.dispatch(inboxActions.registerForVipPushNotification(vipLanguage, loginToken))
}
