import AsyncStorage from '@react-native-async-storage/async-storage'
import * as SecureStore from 'expo-secure-store'
import { Platform } from 'react-native'
import type { TextStorage } from './keyValueStorage'

/** The system does not tell which entries there are, so this one lists the others. */
const LIST = 'entries'
const listOptions = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY }

/** What a keychain without a list may hold: releases that kept none had these. */
const unlisted = ['credentials', 'X_API_TOKEN', 'EV_CHARGER_TOKEN', 'FLASH_DEAL_NOQ_T']

/** Stands in the key-value store, which goes with the app, where the keychain is in use. */
const MARK = 'HAS_KEYCHAIN'

/** Runs a task until it has succeeded once. */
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

/**
 * An iPhone's keychain outlives the app. The first start of an installation, which finds the key-value
 * store empty, deletes what another one has left; nothing is read here, or written there, before that.
 * Answers whether it was the first start.
 */
export const forgetFormerInstallation = once(async () => {
  // Android's goes with the app, and its key-value store also comes up empty after a fault.
  if (Platform.OS !== 'ios') return false
  const keys = await AsyncStorage.getAllKeys()
  if (keys.length > 0) return false
  await Promise.all((await readList()).map(name => SecureStore.deleteItemAsync(name)))
  // Last, so that a start that is cut off leaves the next one what it needs.
  await SecureStore.deleteItemAsync(LIST)
  return true
})

// The key-value store answers while the app's code still loads. Who needs the answer hears of a failure.
forgetFormerInstallation().catch(() => undefined)

/** While the key-value store keeps nothing, the next start would delete what is written here. */
const claim = once(async () => {
  if (await forgetFormerInstallation()) await AsyncStorage.setItem(MARK, 'true')
})

let lastChange: Promise<unknown> = Promise.resolve()

/** One after the other, as each may write the list. */
function inOrder(change: () => Promise<void>): Promise<void> {
  const done = lastChange.then(change)
  lastChange = done.catch(() => undefined)
  return done
}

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

/** The phone's keychain, as this installation of the app has filled it. */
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
      // A name too many does no harm.
      await strike(name).catch(() => undefined)
    }),
})
