import { getUserLogin } from '@/core/session/session'
import { getStorage } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { store } from '@/core/state'
import { requestMissingProfile } from '@/features/account/profile/memberProfileActions'
import { logOut } from '@/features/member/logout/logOut'

/**
 * Takes up the login of an earlier run, as the home page opens. A first login that was left before its
 * form was saved is over.
 */
export async function checkLogin() {
  if (store.getState().loginInfo.login) return
  const loginToken = await getUserLogin().catch(() => null)
  const isFirstLogin = await getStorage(storageKeys.IS_FIRST_LOGIN).catch(() => null)
  if (loginToken && isFirstLogin === 'true') return logOut()
  if (loginToken) requestMissingProfile(loginToken)
}
