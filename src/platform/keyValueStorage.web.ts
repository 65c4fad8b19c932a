import type { TextStorage } from './keyValueStorage'
import { orInMemory } from './orInMemory'

export const keyValueStorage: TextStorage = orInMemory({
  getItem(key) {
    try {
      return localStorage.getItem(key)
    } catch {
      // If the browser does not let the site store anything, there is nothing to read.
      return null
    }
  },
  setItem: (key, value) => localStorage.setItem(key, value),
  removeItem: key => localStorage.removeItem(key),
})
