import { logFailure } from '@/core/reports/reportFailure'
import type { Conditions } from './engine/recordList'
import { localDatabase } from './localDatabase'
import type { KeyedRecordName, NewRecords, RecordName, Records } from './records'

/** Makes the values of a record of an entry; null for one that is not wanted. */
type Read<Name extends RecordName, Entry> = (entry: Entry, place: number) => NewRecords[Name] | null

/**
 * Reads a list from outside entry by entry: one that makes no sense is left out and noted. Where none
 * makes any, the list as a whole is not what it should be, and that is an error.
 */
export function readRecords<Name extends RecordName, Entry>(
  name: Name,
  entries: readonly Entry[],
  read: Read<Name, Entry>,
): NewRecords[Name][] {
  const database = localDatabase.current()
  const errors: unknown[] = []
  const records = entries.flatMap((entry, place) => {
    try {
      const values = read(entry, place)
      if (values) database.check(name, values)
      return values ?? []
    } catch (error) {
      errors.push(error)
      return []
    }
  })
  if (errors.length === 0) return records
  if (errors.length === entries.length) throw errors[0]
  logFailure(`${errors.length} of ${entries.length} entries are no ${name}`)(errors[0])
  return records
}

/**
 * Puts a list that was just loaded in the place of the stored one, as `replace` of the database does
 * it. When that fails it answers false, and the stored list stays: it must not be marked as fresh.
 */
export function storeLoadedList<Name extends KeyedRecordName, Entry>(
  name: Name,
  conditions: Conditions<Records[Name]>,
  entries: readonly Entry[],
  read: Read<Name, Entry>,
): boolean {
  try {
    localDatabase.current().replace(name, conditions, readRecords(name, entries, read))
    return true
  } catch (error) {
    logFailure(`A list of ${name} was not stored`)(error)
    return false
  }
}
