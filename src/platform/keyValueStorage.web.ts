import type { TextStorage } from './keyValueStorage'
import { orInMemory } from './orInMemory'

export const keyValueStorage: TextStorage = orInMemory({
  getItem(key) {
    try {
      return localStorage.getItem(key)
    } catch {
      // A browser that lets the site keep nothing has nothing of it.
      return null
    }
  },
  setItem: (key, value) => localStorage.setItem(key, value),
  removeItem: key => localStorage.removeItem(key),
})
