import { findLogin } from '@/core/session/session'
import { getStorage } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { store } from '@/core/state'
import { logOut } from '@/features/account/login/logOut'
import { requestMissingProfile } from '@/features/account/profile/memberProfileActions'

/**
 * Uses the login of an earlier run when the home page appears, and returns whether somebody is logged in. A
 * first login that was never completed is ended, unless it belongs to this run, where its form is still open.
 */
export async function checkLogin(): Promise<boolean> {
  const loginToken = await findLogin()
  if (!loginToken) return false
  const isFirstLogin = await getStorage(storageKeys.IS_FIRST_LOGIN).catch(() => null)
  if (isFirstLogin !== 'true') {
    // Silent, because the page itself shows if a profile is missing.
    requestMissingProfile(loginToken, { isSilent: true })
  } else if (!store.getState().loginInfo.login) {
    await logOut()
    return false
  }
  return true
}
