import AsyncStorage from '@react-native-async-storage/async-storage'
import { forgetFormerInstallation } from './keychain'
import { orInMemory } from './orInMemory'

export type TextStorage = {
  getItem(key: string): Promise<string | null>
  setItem(key: string, value: string): Promise<void>
  removeItem(key: string): Promise<void>
}

/** Stores texts permanently but not encrypted. */
export const keyValueStorage: TextStorage = orInMemory({
  getItem: key => AsyncStorage.getItem(key),
  async setItem(key, value) {
    // An empty storage marks a new installation, so this must run before the first text is stored.
    await forgetFormerInstallation()
    await AsyncStorage.setItem(key, value)
  },
  removeItem: key => AsyncStorage.removeItem(key),
})
