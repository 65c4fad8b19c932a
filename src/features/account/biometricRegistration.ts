import { BIOMETRY_IS_ENABLE } from '@/core/appConstants'
import { getStorage, setStorageText } from '@/core/storage'
import { storageKeys } from '@/core/storageKeys'
import { credentialKeychain } from './credentialKeychain'

/** Turns biometric login on, and answers whether it is. */
export async function registerBiometricAuthentication(
  username: string,
  password: string,
): Promise<boolean> {
  try {
    // The switch comes last: on without an entry, it would promise a login that cannot work.
    await credentialKeychain.savePassword(username, password)
    await setStorageText(storageKeys.BIOMETRIC_ENABLED, BIOMETRY_IS_ENABLE)
    return true
  } catch {
    return false
  }
}

export async function isBiometricLoginOn(): Promise<boolean> {
  const value = await getStorage(storageKeys.BIOMETRIC_ENABLED).catch(() => null)
  return value === BIOMETRY_IS_ENABLE
}
