import type { DatabaseStorage } from './databaseStorage.types'

export type SqliteConnection = {
  execSync(sql: string): void
  runSync(sql: string, values: (string | number)[]): unknown
  getAllAsync<Row>(sql: string): Promise<Row[]>
  withTransactionSync(task: () => void): void
}

type SqliteFile = {
  open(): SqliteConnection
  /** Closes the file if possible, and renames it. */
  setAside(connection: SqliteConnection | undefined): void
}

/** Stores the journal in an SQLite file. Added texts are on the disk when the call returns. */
export function sqliteStorage(file: SqliteFile): DatabaseStorage {
  let connection: SqliteConnection | undefined
  let lastRead = 0
  /** Changes that could not be stored yet. They are tried again before the next one, to keep the order. */
  let due: ((db: SqliteConnection) => void)[] = []

  function connect(): SqliteConnection {
    if (connection) return connection
    connection = file.open()
    connection.execSync(`
      PRAGMA page_size = 8192;
      PRAGMA journal_mode = WAL;
      PRAGMA synchronous = NORMAL;
      PRAGMA busy_timeout = 5000;
      CREATE TABLE IF NOT EXISTS journal (id INTEGER PRIMARY KEY, text TEXT NOT NULL);
    `)
    return connection
  }

  function insert(db: SqliteConnection, texts: Iterable<string>) {
    for (const text of texts) db.runSync('INSERT INTO journal (text) VALUES (?)', [text])
  }

  /** Returns after the change is stored, or returns a rejected promise. */
  function change(task: (db: SqliteConnection) => void): void | Promise<void> {
    due.push(task)
    try {
      const db = connect()
      for (const next of [...due]) {
        db.withTransactionSync(() => next(db))
        due.shift()
      }
    } catch (error) {
      return Promise.reject(error as Error)
    }
  }

  return {
    // `async`, so that a file that can't be opened rejects the promise instead of throwing.
    async read() {
      const sql = 'SELECT id, text FROM journal ORDER BY id'
      const rows = await connect().getAllAsync<{ id: number; text: string }>(sql)
      lastRead = rows.at(-1)?.id ?? 0
      return rows.map(({ text }) => text)
    },
    // SQLite's own messages, which each platform puts into other text.
    isDamage: error => /malformed|file is not a database/.test(String(error)),
    add(texts) {
      const kept = [...texts]
      return change(db => insert(db, kept))
    },
    replace(texts) {
      const db = connect()
      db.withTransactionSync(() => {
        insert(db, texts)
        db.runSync('DELETE FROM journal WHERE id <= ?', [lastRead])
      })
    },
    remove: part =>
      change(db => db.runSync('DELETE FROM journal WHERE instr(text, ?) > 0', [part])),
    setAside() {
      file.setAside(connection)
      connection = undefined
      lastRead = 0
      due = []
    },
  }
}
