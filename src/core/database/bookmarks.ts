import { localDatabase } from './localDatabase'
import type { KeyedRecordName, KeyOf, NewRecords, Records } from './records'

type BookmarkableName = {
  [Name in KeyedRecordName]: Records[Name] extends { id: unknown; isBookmarked: unknown }
    ? Name
    : never
}[KeyedRecordName]

/** Answers a list with the changed record, or an empty one. */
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

export function toggleBookmarkRecord(
  name: 'BookmarkedFlashDeal' | 'BookmarkedBrand',
  bookmark: NewRecords['BookmarkedFlashDeal' | 'BookmarkedBrand'],
) {
  const database = localDatabase.current()
  const isBookmarked = database.objectForPrimaryKey(name, bookmark.objectId)
  database.write(() => {
    if (isBookmarked) database.delete(name, bookmark.objectId)
    else database.create(name, bookmark)
  })
}
