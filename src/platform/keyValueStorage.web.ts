import type { TextStorage } from './keyValueStorage'
import { orInMemory } from './orInMemory'

export const keyValueStorage: TextStorage = orInMemory({
  getItem: key => localStorage.getItem(key),
  setItem: (key, value) => localStorage.setItem(key, value),
  removeItem: key => localStorage.removeItem(key),
})
