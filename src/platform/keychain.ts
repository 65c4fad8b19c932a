import AsyncStorage from '@react-native-async-storage/async-storage'
import * as SecureStore from 'expo-secure-store'
import { Platform } from 'react-native'
import type { TextStorage } from './keyValueStorage'
import { oneAfterAnother } from './oneAfterAnother'

/** The system can't list the entries, so this entry contains the names of all others. */
const LIST = 'entries'
const listOptions = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY }

/** Entries that may exist in a keychain without a list, as older releases wrote none. */
const unlisted = ['credentials', 'X_API_TOKEN', 'EV_CHARGER_TOKEN', 'FLASH_DEAL_NOQ_T']

/** Stored in the key-value store, which is deleted with the app, when the keychain is in use. */
const MARK = 'HAS_KEYCHAIN'

/** Runs a task until it has succeeded once, and then returns that result. */
function once<Result>(task: () => Promise<Result>): () => Promise<Result> {
  let result: Promise<Result> | undefined
  const run = () =>
    task().catch((error: unknown) => {
      result = undefined
      throw error
    })
  return () => (result ??= run())
}

async function readList(): Promise<string[]> {
  const text = await SecureStore.getItemAsync(LIST)
  return text === null ? unlisted : (JSON.parse(text) as string[])
}

/** An iPhone's keychain outlives the app, so a new installation empties it. Returns whether this is one. */
export const forgetFormerInstallation = once(async () => {
  // Android deletes the entries with the app, and an error may leave its key-value store empty as well.
  if (Platform.OS !== 'ios') return false
  const keys = await AsyncStorage.getAllKeys()
  if (keys.length > 0) return false
  await Promise.all((await readList()).map(name => SecureStore.deleteItemAsync(name)))
  // Deleted last: if the start is interrupted, the next one still needs the list.
  await SecureStore.deleteItemAsync(LIST)
  return true
})

// Starts early, while the app's code is still loading. Later callers handle a failure.
forgetFormerInstallation().catch(() => undefined)

/** Marks the installation as used. Otherwise the next start would delete what is written now. */
const claim = once(async () => {
  if (await forgetFormerInstallation()) await AsyncStorage.setItem(MARK, 'true')
})

/** Each change may write the list. */
const inOrder = oneAfterAnother()

const writeList = (names: string[]) =>
  SecureStore.setItemAsync(LIST, JSON.stringify(names), listOptions)

async function enlist(name: string) {
  const names = await readList()
  if (!names.includes(name)) await writeList([...names, name])
}

async function strike(name: string) {
  const names = await readList()
  if (names.includes(name)) await writeList(names.filter(other => other !== name))
}

/** The phone's keychain, limited to entries of this installation of the app. */
export const keychain = (options: SecureStore.SecureStoreOptions): TextStorage => ({
  async getItem(name) {
    await forgetFormerInstallation()
    return SecureStore.getItemAsync(name, options)
  },
  setItem: (name, text) =>
    inOrder(async () => {
      await claim()
      await enlist(name)
      await SecureStore.setItemAsync(name, text, options)
    }),
  removeItem: name =>
    inOrder(async () => {
      await SecureStore.deleteItemAsync(name, options)
      // A name without an entry does no harm in the list.
      await strike(name).catch(() => undefined)
    }),
})
