import type { RecordTypes } from './recordType'

/** A record as it lies in storage: dates are milliseconds, a link to a keyed record is its key. */
export type StoredFields = Record<string, unknown>

/** The stored records during a migration. Their order is the same before and after. */
type StoredRecords = {
  objects(type: string): StoredFields[]
  deleteAll(type: string): void
}

export type SchemaVersion = {
  readonly types: RecordTypes
  readonly schemaVersion: number
  /**
   * Runs after the records have taken the shape of this version's types. It works on stored
   * values with values of its own: phones run it long after the app's other code has changed.
   */
  migration(before: Pick<StoredRecords, 'objects'>, after: StoredRecords): void
}
