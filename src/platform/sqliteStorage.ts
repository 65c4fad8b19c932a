import type { DatabaseStorage } from './databaseStorage.types'

/** The part of an SQLite connection that the storage uses. */
export type SqliteConnection = {
  execSync(sql: string): void
  runSync(sql: string, values: (string | number)[]): unknown
  getAllAsync<Row>(sql: string): Promise<Row[]>
  withTransactionSync(task: () => void): void
}

export type SqliteFile = {
  open(): SqliteConnection
  /** Closes the file, as far as it can be closed, and renames it. */
  setAside(connection: SqliteConnection | undefined): void
}

/** Keeps the journal in an SQLite file. What is added is on the disk when the call returns. */
export function sqliteStorage(file: SqliteFile): DatabaseStorage {
  let connection: SqliteConnection | undefined
  let lastRead = 0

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

  function write(texts: Iterable<string>, replacedUpTo = 0) {
    const db = connect()
    db.withTransactionSync(() => {
      for (const text of texts) db.runSync('INSERT INTO journal (text) VALUES (?)', [text])
      if (replacedUpTo > 0) db.runSync('DELETE FROM journal WHERE id <= ?', [replacedUpTo])
    })
  }

  return {
    // An async function, so that a file that does not open rejects instead of throwing.
    async read() {
      const sql = 'SELECT id, text FROM journal ORDER BY id'
      const rows = await connect().getAllAsync<{ id: number; text: string }>(sql)
      lastRead = rows.at(-1)?.id ?? 0
      return rows.map(({ text }) => text)
    },
    // SQLite says so in these words, whatever the platform puts round them.
    isDamage: error => /malformed|file is not a database/.test(String(error)),
    add: texts => write(texts),
    replace: texts => write(texts, lastRead),
    remove: part => void connect().runSync('DELETE FROM journal WHERE instr(text, ?) > 0', [part]),
    setAside() {
      file.setAside(connection)
      connection = undefined
      lastRead = 0
    },
  }
}
