import { crashReportErrorIds } from '@/core/reports/crashReportErrorIds'
import { crashReports } from '@/core/reports/crashReports'
import { databaseStorage } from '@/platform/databaseStorage'
import { unkeptData } from '@/platform/unkeptData'
import { Database } from './engine/database'
import { markOf, readJournal, toTexts } from './engine/journal'
import type { RecordName } from './records'
import { schemaVersions } from './schema/schemaVersions'

let loading: Promise<void> | undefined
let journal: readonly string[] | undefined
let database: Database | undefined
let isFileInUse = true

function report(trouble: string, error: unknown) {
  const { LOCAL_DATABASE_ERROR } = crashReportErrorIds
  crashReports.recordError(LOCAL_DATABASE_ERROR, `${trouble}: ${String(error)}`)
}

/**
 * This run works in memory alone. What it would write now would mix with the journal that is out of
 * reach, and that the next start may find again.
 */
function leaveFile(trouble: string, error: unknown) {
  isFileInUse = false
  report(trouble, error)
  unkeptData.send(error)
}

/** A file that is damaged or too new is kept aside for whoever wants to look into it. */
function setAside(error: unknown) {
  report('The local database starts empty', error)
  try {
    databaseStorage.setAside()
  } catch (failure) {
    leaveFile('The local database file could not be set aside', failure)
  }
}

async function readStorage() {
  try {
    journal = await databaseStorage.read()
  } catch (error) {
    // A full disk or a busy file says nothing about what the file holds.
    if (databaseStorage.isDamage(error)) setAside(error)
    else leaveFile('The local database file is out of reach', error)
    journal = []
  }
}

/** What storage does not take is still there in this run: whoever changes records need not know. */
function reportLater(written: void | Promise<void>) {
  written?.catch((error: unknown) => {
    report('A change of the local database was not stored', error)
    unkeptData.send(error)
  })
}

function open(texts: readonly string[]): Database {
  const { schemaVersion, types } = schemaVersions.current()
  const { tables, replacement } = readJournal(texts, schemaVersions.schemas)
  try {
    if (replacement) reportLater(databaseStorage.replace(replacement))
  } catch (error) {
    // A full phone still shows what it has, and its next start reads the old journal once more.
    report('The journal of the local database was not written anew', error)
  }
  return new Database(types, tables, changes => {
    if (isFileInUse) reportLater(databaseStorage.add(toTexts(schemaVersion, changes)))
  })
}

/**
 * Reads the database file into memory, once in a run of the app. The start of the app and the task
 * that stores push messages in the background wait for it before anything else.
 */
export function loadDatabase(): Promise<void> {
  return (loading ??= readStorage())
}

export const localDatabase = {
  /**
   * The one database. Its first opening brings an older file to the newest version; a file that is
   * damaged or was written by a later version of the app makes way for an empty one.
   */
  current(): Database {
    if (database) return database
    if (!journal) throw new Error('The local database is used before it is loaded.')
    try {
      database = open(journal)
    } catch (error) {
      setAside(error)
      database = open([])
    }
    journal = undefined
    return database
  },
  /**
   * Deletes all records of a type, and their texts in the journal, which keeps those of deleted ones: for
   * what belongs to a member who logs out.
   */
  forget(name: RecordName) {
    const records = localDatabase.current()
    records.write(() => records.objects(name).delete())
    if (isFileInUse) reportLater(databaseStorage.remove(markOf(name)))
  },
}

/** For tests: an empty database that lives in memory alone. */
export function startEmptyDatabase() {
  isFileInUse = false
  database = new Database(schemaVersions.current().types, new Map(), () => {})
}
