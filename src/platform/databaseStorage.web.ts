import type { DatabaseStorage, RowChange, StoredRow } from './storedRow'

// Every write is one entry with all its changes: the browser handles one large entry many times as
// fast as thousands of small ones. A start puts the entries together again.
const NAME = 'local-database'
const STORE = 'writes'

/** How many changes that no longer count may pile up before a start clears them away. */
const MOST_OUTDATED = 2_000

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
      request.result.createObjectStore(STORE, { autoIncrement: true })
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
    transaction.objectStore(STORE).add([...changes])
    // Without this the browser waits for the page, and drops the write when the page closes first.
    transaction.commit()
  })
}

/** The rows that all writes, one after the other, have left. */
function replay(writes: readonly RowChange[][]): StoredRow[] {
  const rows = new Map<string, RowChange>()
  for (const changes of writes) {
    for (const change of changes) {
      const name = `${change.table} ${change.key}`
      if (change.text === null) rows.delete(name)
      else rows.set(name, change)
    }
  }
  return [...rows.values()] as StoredRow[]
}

export const databaseStorage: DatabaseStorage = {
  async read() {
    generation = await newestGeneration()
    const db = await open()
    return new Promise((resolve, reject) => {
      const store = db.transaction(STORE, 'readwrite').objectStore(STORE)
      const request = store.getAll() as IDBRequest<RowChange[][]>
      request.onerror = () => reject(request.error ?? new Error('IndexedDB does not answer.'))
      request.onsuccess = () => {
        const writes = request.result
        const rows = replay(writes)
        const changes = writes.reduce((count, { length }) => count + length, 0)
        if (changes > rows.length + MOST_OUTDATED) {
          store.clear()
          store.add(rows)
        }
        resolve(rows)
      }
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
