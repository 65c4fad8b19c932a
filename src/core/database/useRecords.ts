import { useState, useSyncExternalStore } from 'react'
import { localDatabase } from './localDatabase'

/**
 * What a function finds in the stored records, and a new drawing once that is something else. What is still
 * the same stays the same object, also when it is a new list of the same records.
 */
export function useRecords<Found>(find: () => Found): Found {
  const database = localDatabase.current()
  const [last] = useState<{ found?: Found }>({})
  return useSyncExternalStore(database.subscribe, database.follow(find, last))
}
