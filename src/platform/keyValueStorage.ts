import AsyncStorage from '@react-native-async-storage/async-storage'

export type TextStorage = {
  getItem(key: string): Promise<string | null>
  setItem(key: string, value: string): Promise<void>
  removeItem(key: string): Promise<void>
}

/** Keeps texts over restarts, readable to whoever can read the app's files. */
export const keyValueStorage: TextStorage = {
  getItem: key => AsyncStorage.getItem(key),
  setItem: (key, value) => AsyncStorage.setItem(key, value),
  removeItem: key => AsyncStorage.removeItem(key),
}
