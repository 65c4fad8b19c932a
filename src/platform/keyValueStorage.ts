import AsyncStorage from '@react-native-async-storage/async-storage'
import { forgetFormerInstallation } from './keychain'
import { orInMemory } from './orInMemory'

export type TextStorage = {
  getItem(key: string): Promise<string | null>
  setItem(key: string, value: string): Promise<void>
  removeItem(key: string): Promise<void>
}

/** Keeps texts over restarts, readable to whoever can read the app's files. */
export const keyValueStorage: TextStorage = orInMemory({
  getItem: key => AsyncStorage.getItem(key),
  async setItem(key, value) {
    // The first text takes away the sign of a new installation.
    await forgetFormerInstallation()
    await AsyncStorage.setItem(key, value)
  },
  removeItem: key => AsyncStorage.removeItem(key),
})
