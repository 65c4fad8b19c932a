const STORAGE_KEY = 'browserId'

/** Names this browser, as its maker names a phone. */
export function getBrowserId(): string {
  const stored = localStorage.getItem(STORAGE_KEY)
  if (stored) return stored
  const bytes = crypto.getRandomValues(new Uint8Array(16))
  const id = Array.from(bytes, byte => byte.toString(16).padStart(2, '0')).join('')
  localStorage.setItem(STORAGE_KEY, id)
  return id
}
