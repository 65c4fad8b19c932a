import { localDatabase } from './localDatabase'
import type { KeyedRecordName, KeyOf, Records } from './records'

type BookmarkableName = {
  [Name in KeyedRecordName]: Records[Name] extends { id: unknown; isBookmarked: unknown }
    ? Name
    : never
}[KeyedRecordName]

/** Turns the bookmark of a stored record over. Answers the changed record in a list, or an empty one. */
export function updateBookmark<Name extends BookmarkableName>(
  name: Name,
  id: KeyOf<Name>,
): Records[Name][] {
  const database = localDatabase.current()
  const record = database.objectForPrimaryKey(name, id)
  if (!record) return []
  const change = { isBookmarked: !record.isBookmarked } as Partial<Records[Name]>
  database.write(() => database.update(name, id, change))
  const changed = database.objectForPrimaryKey(name, id)
  return changed ? [changed] : []
}
