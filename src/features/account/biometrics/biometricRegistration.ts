import { getStorage, setStorageText } from '@/core/settings/storage'
import { ASYNC_STORAGE_FALSE, storageKeys } from '@/core/settings/storageKeys'
import { credentialKeychain, type PhoneNumber, toUsername } from './credentialKeychain'

const BIOMETRY_IS_ENABLE = 'true'

export async function registerBiometricAuthentication(
  username: string,
  password: string,
): Promise<boolean> {
  try {
    // The switch is stored last: without a password, it would promise a login that can't work.
    await credentialKeychain.savePassword(username, password)
    await setStorageText(storageKeys.BIOMETRIC_ENABLED, BIOMETRY_IS_ENABLE)
    return true
  } catch {
    return false
  }
}

/** Off for a given member if it is set up for somebody else, whose finger must not open this account. */
export async function isBiometricLoginOn(member?: PhoneNumber): Promise<boolean> {
  const value = await getStorage(storageKeys.BIOMETRIC_ENABLED).catch(() => null)
  if (value !== BIOMETRY_IS_ENABLE) return false
  const entry = member && (await credentialKeychain.loadPassword())
  return !entry || entry.username === toUsername(member)
}

/** The password is deleted first, so that none is left when the switch says "off". */
export async function removeBiometricAuthentication() {
  await credentialKeychain.clearPassword()
  await setStorageText(storageKeys.BIOMETRIC_ENABLED, ASYNC_STORAGE_FALSE)
}
