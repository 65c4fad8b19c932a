import * as SecureStore from 'expo-secure-store'
import type { TextStorage } from './keyValueStorage'

// A push message may need the member's token while the phone is locked, and a token has no business
// in the backup of another phone.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY }

/** Keeps texts over restarts, encrypted by the system. */
export const secureStorage: TextStorage = {
  getItem: key => SecureStore.getItemAsync(key, options),
  setItem: (key, value) => SecureStore.setItemAsync(key, value, options),
  removeItem: key => SecureStore.deleteItemAsync(key, options),
}
