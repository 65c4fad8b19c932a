import type { DatabaseStorage, RowChange, StoredRow } from './storedRow'

const NAME = 'local-database'
const STORE = 'records'

/** Files that were set aside keep their names, the newest one is in use. */
function nameOf(generation: number) {
  return `${NAME}-${generation}`
}

async function newestGeneration(): Promise<number> {
  const names = (await indexedDB.databases()).map(({ name }) => name ?? '')
  const generations = names
    .filter(name => name.startsWith(`${NAME}-`))
    .map(name => Number(name.split('-').pop()))
  return Math.max(1, ...generations)
}

function connect(generation: number): Promise<IDBDatabase> {
  return new Promise((resolve, reject) => {
    const request = indexedDB.open(nameOf(generation), 1)
    request.onupgradeneeded = () => {
      request.result.createObjectStore(STORE, { keyPath: ['table', 'key'] })
    }
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error ?? new Error('IndexedDB does not open.'))
  })
}

let generation = 1
let connecting: Promise<IDBDatabase> | undefined
let connection: IDBDatabase | undefined

/** The open database, or the promise of it: an open one takes writes without waiting. */
function open(): IDBDatabase | Promise<IDBDatabase> {
  if (connection) return connection
  connecting ??= connect(generation).then(opened => {
    connection = opened
    // The browser closes it when the site's data are cleared; the next write opens a new one.
    opened.onclose = () => {
      connection = undefined
      connecting = undefined
    }
    return opened
  })
  return connecting
}

function commit(db: IDBDatabase, changes: Iterable<RowChange>): Promise<void> {
  return new Promise((resolve, reject) => {
    const transaction = db.transaction(STORE, 'readwrite', { durability: 'strict' })
    transaction.oncomplete = () => resolve()
    transaction.onabort = () => reject(transaction.error ?? new Error('IndexedDB gave up a write.'))
    const store = transaction.objectStore(STORE)
    for (const change of changes) {
      if (change.text === null) store.delete([change.table, change.key])
      else store.put(change)
    }
    // Without this the browser waits for the page, and drops the write when the page closes first.
    transaction.commit()
  })
}

export const databaseStorage: DatabaseStorage = {
  async read() {
    generation = await newestGeneration()
    const db = await open()
    return new Promise((resolve, reject) => {
      const request = db.transaction(STORE).objectStore(STORE).getAll()
      request.onsuccess = () => resolve(request.result as StoredRow[])
      request.onerror = () => reject(request.error ?? new Error('IndexedDB does not answer.'))
    })
  },
  write(changes) {
    const db = open()
    if (!(db instanceof Promise)) return commit(db, changes)
    const kept = [...changes]
    return db.then(opened => commit(opened, kept))
  },
  setAside() {
    connection?.close()
    connection = undefined
    connecting = undefined
    generation += 1
  },
}
