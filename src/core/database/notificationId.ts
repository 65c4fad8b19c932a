import { localDatabase } from './localDatabase'

/** The time in milliseconds, or the next free number if two messages arrive in the same millisecond. */
export function freeNotificationId(now = Date.now()): string {
  const db = localDatabase.current()
  let id = now
  while (db.objectForPrimaryKey('Notification', String(id))) id++
  return String(id)
}
