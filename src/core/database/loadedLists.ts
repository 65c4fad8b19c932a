import { logFailure } from '@/core/reports/reportFailure'
import type { Conditions } from './engine/recordList'
import { localDatabase } from './localDatabase'
import type { KeyedRecordName, NewRecords, RecordName, Records } from './records'

/** Turns an entry into the values of a record, or null to leave it out. */
type Read<Name extends RecordName, Entry> = (entry: Entry, place: number) => NewRecords[Name] | null

/** Invalid entries are left out and reported. If no entry is valid, that is an error. */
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

/** If this fails, it returns false and the old list stays, which must then not be marked as fresh. */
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
