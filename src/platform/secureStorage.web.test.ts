import 'fake-indexeddb/auto'
import { webcrypto } from 'node:crypto'
import type { TextStorage } from './keyValueStorage'
import type * as web from './secureStorage.web'

// The test environment's own can't copy keys. No test changes a stored value, so a copy is not needed.
globalThis.structuredClone = value => value

/** Loads the module as in a new page. */
function load(crypto: object): TextStorage {
  Object.defineProperty(globalThis, 'crypto', { value: crypto, configurable: true })
  let storage!: typeof web
  jest.isolateModules(() => (storage = jest.requireActual<typeof web>('./secureStorage.web')))
  return storage.secureStorage
}

test('keeps texts over a reload, and keeps none of them readable', async () => {
  const storage = load(webcrypto)
  // Both need the key before it exists.
  await Promise.all([storage.setItem('token', 'secret 密碼'), storage.setItem('other', '')])

  const reloaded = load(webcrypto)
  expect(await reloaded.getItem('token')).toBe('secret 密碼')
  expect(await reloaded.getItem('other')).toBe('')
  expect(await readDatabase()).not.toContain('secret')

  await reloaded.removeItem('token')
  expect(await reloaded.getItem('token')).toBeNull()
})

test('keeps texts for the run alone where the browser does not encrypt', async () => {
  const insecure = { getRandomValues: webcrypto.getRandomValues.bind(webcrypto) }
  const storage = load(insecure)
  await storage.setItem('passing', 'secret')
  expect(await storage.getItem('passing')).toBe('secret')
  expect(await load(insecure).getItem('passing')).toBeNull()
})

async function readDatabase(): Promise<string> {
  const opening = indexedDB.open('secureStorage')
  await new Promise(resolve => (opening.onsuccess = resolve))
  const request = opening.result.transaction('texts').objectStore('texts').getAll()
  await new Promise(resolve => (request.onsuccess = resolve))
  const stored = request.result as { data: ArrayBuffer }[]
  expect(stored).toHaveLength(2)
  return stored.map(({ data }) => Buffer.from(data).toString('utf8')).join()
}
