import type { TextStorage } from './keyValueStorage'
import { unkeptData } from './unkeptData'

/** A storage with or without promises, which may throw in both cases. */
type AnyStorage = {
  getItem(key: string): string | null | Promise<string | null>
  setItem(key: string, value: string): void | Promise<void>
  removeItem(key: string): void | Promise<void>
}

/** Texts that can't be stored, for example on a full phone, stay in memory until the app is closed. */
export function orInMemory(storage: AnyStorage): TextStorage {
  /** Null marks a text that was removed, but may still be in the storage. */
  const passing = new Map<string, string | null>()

  async function change(key: string, text: string | null, write: () => void | Promise<void>) {
    try {
      await write()
      passing.delete(key)
    } catch (error) {
      passing.set(key, text)
      unkeptData.send(error)
    }
  }

  return {
    async getItem(key) {
      const text = passing.get(key)
      return text === undefined ? storage.getItem(key) : text
    },
    setItem: (key, value) => change(key, value, () => storage.setItem(key, value)),
    removeItem: key => change(key, null, () => storage.removeItem(key)),
  }
}
