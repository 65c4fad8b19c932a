import type { TextStorage } from './keyValueStorage'
import { unkeptData } from './unkeptData'

/** A storage that answers at once or later, and may throw either way. */
type BrowserStorage = {
  getItem(key: string): string | null | Promise<string | null>
  setItem(key: string, value: string): void | Promise<void>
  removeItem(key: string): void | Promise<void>
}

/**
 * Browsers may refuse to keep anything for a site, or have no room left. What the storage does not
 * take then lives until the page is reloaded.
 */
export function orInMemory(storage: BrowserStorage): TextStorage {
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
      if (text !== undefined) return text
      try {
        return await storage.getItem(key)
      } catch {
        return null
      }
    },
    setItem: (key, value) => change(key, value, () => storage.setItem(key, value)),
    removeItem: key => change(key, null, () => storage.removeItem(key)),
  }
}
