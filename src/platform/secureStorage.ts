import * as SecureStore from 'expo-secure-store'
import type { TextStorage } from './keyValueStorage'

// A push message may start the app while the phone is locked, and a token that logs somebody in has
// no business on another phone that is set up from a backup.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY }

/** Keeps texts over restarts, encrypted by the system. */
export const secureStorage: TextStorage = {
  getItem: key => SecureStore.getItemAsync(key, options),
  setItem: (key, value) => SecureStore.setItemAsync(key, value, options),
  removeItem: key => SecureStore.deleteItemAsync(key, options),
}
