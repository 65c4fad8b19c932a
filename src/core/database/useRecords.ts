import { useState, useSyncExternalStore } from 'react'
import { localDatabase } from './localDatabase'

/** Renders again when the result changes. An equal one stays the same object, even if it is a new list. */
export function useRecords<Found>(find: () => Found): Found {
  const database = localDatabase.current()
  const [last] = useState<{ found?: Found }>({})
  return useSyncExternalStore(database.subscribe, database.follow(find, last))
}
