import { useState, useSyncExternalStore } from 'react'
import { localDatabase } from './localDatabase'

/**
 * What a function finds in the stored records. The component renders again when that changes. An equal result
 * stays the same object, even if it is a new list of the same records.
 */
export function useRecords<Found>(find: () => Found): Found {
  const database = localDatabase.current()
  const [last] = useState<{ found?: Found }>({})
  return useSyncExternalStore(database.subscribe, database.follow(find, last))
}
