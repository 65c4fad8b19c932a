import { getStorage, setStorageText } from '@/core/settings/storage'
import { ASYNC_STORAGE_FALSE, storageKeys } from '@/core/settings/storageKeys'
import { credentialKeychain, type PhoneNumber, toUsername } from './credentialKeychain'

const BIOMETRY_IS_ENABLE = 'true'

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

/**
 * Lets biometric login follow a member's new password. The entry may be another member's, for whom it
 * has to stay as it is: a sign-on for a partner's app leaves it alone.
 */
export async function updateBiometricPassword(member: PhoneNumber, newPassword: string) {
  const entry = await credentialKeychain.loadPassword()
  const username = toUsername(member)
  if (entry?.username === username) await credentialKeychain.savePassword(username, newPassword)
}

/**
 * Whether a face or a finger logs somebody in. For a given member it is off, too, while it logs in another
 * one, whose finger must not open this account.
 */
export async function isBiometricLoginOn(member?: PhoneNumber): Promise<boolean> {
  const value = await getStorage(storageKeys.BIOMETRIC_ENABLED).catch(() => null)
  if (value !== BIOMETRY_IS_ENABLE) return false
  const entry = member && (await credentialKeychain.loadPassword())
  return !entry || entry.username === toUsername(member)
}

/** Turns biometric login off. The password goes first: it must not outlive a switch that says so. */
export async function removeBiometricAuthentication() {
  await credentialKeychain.clearPassword()
  await setStorageText(storageKeys.BIOMETRIC_ENABLED, ASYNC_STORAGE_FALSE)
}
