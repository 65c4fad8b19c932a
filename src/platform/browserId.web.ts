const STORAGE_KEY = 'browserId'

function makeId(): string {
  const bytes = crypto.getRandomValues(new Uint8Array(16))
  return Array.from(bytes, byte => byte.toString(16).padStart(2, '0')).join('')
}

let browserId: string | undefined

/** If the browser stores nothing, the id changes with every visit. */
export function getBrowserId(): string {
  if (browserId) return browserId
  try {
    browserId = localStorage.getItem(STORAGE_KEY) ?? makeId()
    localStorage.setItem(STORAGE_KEY, browserId)
  } catch {
    browserId ??= makeId()
  }
  return browserId
}
