import { findLogin } from '@/core/session/session'
import { getStorage } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { store } from '@/core/state'
import { logOut } from '@/features/account/login/logOut'
import { requestMissingProfile } from '@/features/account/profile/memberProfileActions'

/**
 * Takes up the login of an earlier run, as the home page comes to the front, and answers whether somebody
 * is logged in. A first login that was left before its form was saved is over; one of this run is left to
 * the form.
 */
export async function checkLogin(): Promise<boolean> {
  const loginToken = await findLogin()
  if (!loginToken) return false
  const isFirstLogin = await getStorage(storageKeys.IS_FIRST_LOGIN).catch(() => null)
  if (isFirstLogin !== 'true') {
    // The page itself says that a profile has not come.
    requestMissingProfile(loginToken, { isSilent: true })
  } else if (!store.getState().loginInfo.login) {
    await logOut()
    return false
  }
  return true
}
