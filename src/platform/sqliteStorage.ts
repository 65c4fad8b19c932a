import type { DatabaseStorage, RowChange, StoredRow } from './storedRow'

type SqliteStatement = { executeSync(values: (string | number)[]): unknown }

/** The part of an SQLite connection that the storage uses. */
export type SqliteConnection = {
  execSync(sql: string): void
  prepareSync(sql: string): SqliteStatement
  getAllAsync<Row>(sql: string): Promise<Row[]>
  withTransactionSync(task: () => void): void
}

export type SqliteFile = {
  open(): SqliteConnection
  /** Closes the file, as far as it can be closed, and renames it. */
  setAside(connection: SqliteConnection | undefined): void
}

// Some rows in one statement: a call from JavaScript into the phone's SQLite costs more than a row.
// With many more, SQLite itself becomes slower again.
const ROWS_IN_A_STATEMENT = 10

function prepareStatements(db: SqliteConnection) {
  const insert = (rows: number) =>
    db.prepareSync(`
      INSERT INTO records (tableName, rowKey, place, text)
      VALUES ${Array.from({ length: rows }, () => '(?, ?, ?, ?)').join()}
      ON CONFLICT (tableName, rowKey) DO UPDATE SET place = excluded.place, text = excluded.text
    `)
  return {
    insertOne: insert(1),
    insertSome: insert(ROWS_IN_A_STATEMENT),
    deleteOne: db.prepareSync('DELETE FROM records WHERE tableName = ? AND rowKey = ?'),
  }
}

/** Stores rows in an SQLite file. A write is on the disk when it returns. */
export function sqliteStorage(file: SqliteFile): DatabaseStorage {
  let connection: SqliteConnection | undefined
  let statements: ReturnType<typeof prepareStatements> | undefined

  function connect(): SqliteConnection {
    if (connection) return connection
    connection = file.open()
    connection.execSync(`
      PRAGMA page_size = 8192;
      PRAGMA journal_mode = WAL;
      PRAGMA synchronous = NORMAL;
      PRAGMA busy_timeout = 5000;
      CREATE TABLE IF NOT EXISTS records (
        tableName TEXT NOT NULL,
        rowKey TEXT NOT NULL,
        place INTEGER NOT NULL,
        text TEXT NOT NULL,
        PRIMARY KEY (tableName, rowKey)
      );
    `)
    return connection
  }

  function write(changes: Iterable<RowChange>) {
    const db = connect()
    const { insertOne, insertSome, deleteOne } = (statements ??= prepareStatements(db))
    let waiting: (string | number)[] = []
    function insertWaiting() {
      if (waiting.length === 4 * ROWS_IN_A_STATEMENT) insertSome.executeSync(waiting)
      else {
        for (let start = 0; start < waiting.length; start += 4) {
          insertOne.executeSync(waiting.slice(start, start + 4))
        }
      }
      waiting = []
    }
    db.withTransactionSync(() => {
      for (const { table, key, place, text } of changes) {
        if (text === null) {
          insertWaiting()
          deleteOne.executeSync([table, key])
          continue
        }
        waiting.push(table, key, place, text)
        if (waiting.length === 4 * ROWS_IN_A_STATEMENT) insertWaiting()
      }
      insertWaiting()
    })
  }

  return {
    // An async function, so that a file that does not open rejects instead of throwing.
    async read() {
      return connect().getAllAsync<StoredRow>(
        'SELECT tableName AS "table", rowKey AS "key", place, text FROM records',
      )
    },
    write,
    setAside() {
      file.setAside(connection)
      connection = undefined
      statements = undefined
    },
  }
}
