import { AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY } from 'expo-secure-store'
import { keychain } from './keychain'
import type { TextStorage } from './keyValueStorage'
import { orInMemory } from './orInMemory'

/** Stores texts permanently, encrypted by the system. */
export const secureStorage: TextStorage = orInMemory(
  // Readable while the phone is locked, as a push message may start the app then. Only on this device, as a
  // login must not get to another phone with a backup.
  keychain({ keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY }),
)
