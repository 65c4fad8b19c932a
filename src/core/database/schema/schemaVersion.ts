import type { RecordTypes } from './recordType'

/** A record in its stored form: dates are milliseconds, a link to a keyed record is its key. */
export type StoredFields = Record<string, unknown>

/** The stored records during a migration. Their order is the same before and after. */
type StoredRecords = {
  objects(type: string): StoredFields[]
  deleteAll(type: string): void
}

export type SchemaVersion = {
  readonly types: RecordTypes
  readonly schemaVersion: number
  /** Runs after the records have got the new fields. Must not use other code of the app, which may change. */
  migration(before: Pick<StoredRecords, 'objects'>, after: StoredRecords): void
}
