import { AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY } from 'expo-secure-store'
import { keychain } from './keychain'
import type { TextStorage } from './keyValueStorage'
import { orInMemory } from './orInMemory'

/** Keeps texts over restarts, encrypted by the system. */
export const secureStorage: TextStorage = orInMemory(
  // A push message may start the app while the phone is locked, and a token that logs somebody in has
  // no business on another phone that is set up from a backup.
  keychain({ keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY }),
)
