import type { TextStorage } from './keyValueStorage'
import { orInMemory } from './orInMemory'

type StoredText = { iv: Uint8Array<ArrayBuffer>; data: ArrayBuffer }
type StoreName = 'keys' | 'texts'

const CIPHER = 'AES-GCM'
const KEY_ID = 'storage'

function settle<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error ?? new Error('The browser keeps no data'))
  })
}

function openDatabase(): Promise<IDBDatabase> {
  const request = indexedDB.open('secureStorage', 1)
  request.onupgradeneeded = () => {
    request.result.createObjectStore('keys')
    request.result.createObjectStore('texts')
  }
  return settle(request)
}

async function inStore<T>(name: StoreName, request: (store: IDBObjectStore) => IDBRequest<T>) {
  const database = await openDatabase()
  try {
    const transaction = database.transaction(name, 'readwrite')
    const done = new Promise<void>((resolve, reject) => {
      transaction.oncomplete = () => resolve()
      transaction.onabort = () =>
        reject(transaction.error ?? new Error('The browser keeps no data'))
    })
    const [result] = await Promise.all([settle(request(transaction.objectStore(name))), done])
    return result
  } finally {
    database.close()
  }
}

/** The browser can encrypt with this key, but no script can read it, not even in this page. */
async function getKey(): Promise<CryptoKey> {
  const findKey = () =>
    inStore('keys', store => store.get(KEY_ID) as IDBRequest<CryptoKey | undefined>)
  const found = await findKey()
  if (found) return found

  const fresh = await crypto.subtle.generateKey({ name: CIPHER, length: 256 }, false, [
    'encrypt',
    'decrypt',
  ])
  try {
    await inStore('keys', store => store.add(fresh, KEY_ID))
    return fresh
  } catch (error) {
    // Another call or another tab has stored its key first, and may already use it.
    const other = await findKey()
    if (!other) throw error
    return other
  }
}

const encryptedStorage: TextStorage = {
  async getItem(key) {
    const stored = await inStore(
      'texts',
      store => store.get(key) as IDBRequest<StoredText | undefined>,
    )
    if (!stored) return null
    const algorithm = { name: CIPHER, iv: stored.iv }
    return new TextDecoder().decode(
      await crypto.subtle.decrypt(algorithm, await getKey(), stored.data),
    )
  },
  async setItem(key, value) {
    const iv = crypto.getRandomValues(new Uint8Array(12))
    const text = new TextEncoder().encode(value)
    const data = await crypto.subtle.encrypt({ name: CIPHER, iv }, await getKey(), text)
    await inStore('texts', store => store.put({ iv, data } satisfies StoredText, key))
  },
  async removeItem(key) {
    await inStore('texts', store => store.delete(key))
  },
}

/** Browsers encrypt only for pages from https or localhost. On other pages, texts are lost at a reload. */
function createPassingStorage(): TextStorage {
  const texts = new Map<string, string>()
  return {
    getItem: key => Promise.resolve(texts.get(key) ?? null),
    setItem: (key, value) => Promise.resolve(void texts.set(key, value)),
    removeItem: key => Promise.resolve(void texts.delete(key)),
  }
}

const canEncrypt = typeof crypto !== 'undefined' && 'subtle' in crypto

export const secureStorage: TextStorage = canEncrypt
  ? orInMemory({
      ...encryptedStorage,
      // If the browser does not let the site store anything, there is nothing to read.
      getItem: key => encryptedStorage.getItem(key).catch(() => null),
    })
  : createPassingStorage()
