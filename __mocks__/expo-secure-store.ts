// Keeps the texts in memory, as tests don't run on a phone.
const texts = new Map<string, string>()

export const AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY = 0
export const WHEN_UNLOCKED_THIS_DEVICE_ONLY = 1

export const getItemAsync = (key: string) => Promise.resolve(texts.get(key) ?? null)
export const setItemAsync = (key: string, value: string) =>
  Promise.resolve(void texts.set(key, value))
export const deleteItemAsync = (key: string) => Promise.resolve(void texts.delete(key))
