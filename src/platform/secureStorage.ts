import { AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY } from 'expo-secure-store'
import { keychain } from './keychain'
import type { TextStorage } from './keyValueStorage'
import { orInMemory } from './orInMemory'

/** Stores texts permanently, encrypted by the system. */
export const secureStorage: TextStorage = orInMemory(
  // Push messages need it while the phone is locked. A backup must not take a login to another phone.
  keychain({ keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY }),
)
