import type { TextStorage } from './keyValueStorage'
import { unkeptData } from './unkeptData'

/** A storage that answers at once or later, and may throw either way. */
type AnyStorage = {
  getItem(key: string): string | null | Promise<string | null>
  setItem(key: string, value: string): void | Promise<void>
  removeItem(key: string): void | Promise<void>
}

/**
 * A phone may have no room left, and a browser may refuse to keep anything for a site. What the storage
 * does not take then lives until the app is closed.
 */
export function orInMemory(storage: AnyStorage): TextStorage {
  /** Null stands for a text that was removed here, and may still be there. */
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
