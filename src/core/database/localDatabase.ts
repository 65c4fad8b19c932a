import { crashReporter } from '@/platform/crashReporter'
import { databaseStorage } from '@/platform/databaseStorage'
import type { RowChange, StoredRow } from '@/platform/storedRow'
import { Database } from './database'
import { migrate } from './migrate'
import { schemaVersions } from './schema/schemaVersions'

/** The number under which the crash reporter collects the database's troubles. */
const LOCAL_DATABASE_ERROR = 19

let loading: Promise<void> | undefined
let loadedRows: StoredRow[] | undefined
let database: Database | undefined
/** What the migration has changed, until it is in storage. */
let changesOfOpening: readonly RowChange[] = []
const unfinishedWrites = new Set<Promise<void>>()

function report(trouble: string, error: unknown) {
  crashReporter.recordError(LOCAL_DATABASE_ERROR, `${trouble}: ${String(error)}`)
}

/** A file that cannot be used is kept aside for whoever wants to look into it. */
function setAside(error: unknown) {
  report('The local database starts empty', error)
  try {
    databaseStorage.setAside()
  } catch (failure) {
    report('The local database file could not be set aside', failure)
  }
}

async function readStorage() {
  try {
    loadedRows = await databaseStorage.read()
  } catch (error) {
    setAside(error)
    loadedRows = []
  }
}

/** Where storage answers later, its failure is reported; where it answers at once, it is thrown. */
function store(changes: Iterable<RowChange>) {
  const isOwing = changesOfOpening.length > 0
  const written = databaseStorage.write(isOwing ? [...changesOfOpening, ...changes] : changes)
  changesOfOpening = []
  if (!written) return
  unfinishedWrites.add(written)
  written
    .catch((error: unknown) => report('A change of the local database was not stored', error))
    .finally(() => unfinishedWrites.delete(written))
}

function open(rows: readonly StoredRow[]): Database {
  const migrated = migrate(rows, schemaVersions.schemas)
  const opened = new Database(schemaVersions.current().types, migrated.rows, store)
  changesOfOpening = migrated.changes
  try {
    if (changesOfOpening.length > 0) store([])
  } catch (error) {
    // A full phone still shows what it has. The next write that succeeds makes up for this one.
    report('The opened local database was not stored', error)
  }
  return opened
}

/**
 * Reads the database file into memory, once in a run of the app. The start of the app and the task
 * that stores push messages in the background wait for it before anything else.
 */
export function loadDatabase(): Promise<void> {
  return (loading ??= readStorage())
}

/** Resolves when everything written so far is in storage, and fails when some of it is not. */
export async function flushDatabase(): Promise<void> {
  await Promise.all(unfinishedWrites)
}

export const localDatabase = {
  /**
   * The one database. Its first opening brings an older file to the newest version; a file that is
   * damaged or was written by a later version of the app makes way for an empty one.
   */
  current(): Database {
    if (database) return database
    if (!loadedRows) throw new Error('The local database is used before it is loaded.')
    try {
      database = open(loadedRows)
    } catch (error) {
      setAside(error)
      database = open([])
    }
    loadedRows = undefined
    return database
  },
}

/** For tests: an empty database that lives in memory alone. */
export function startEmptyDatabase() {
  database = new Database(schemaVersions.current().types, [], () => {})
}
