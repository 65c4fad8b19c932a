import { localDatabase } from './localDatabase'

/**
 * The id for a push message that is stored now: the time in milliseconds, or the next one that is
 * free, so that two messages of one millisecond are both kept.
 */
export function freeNotificationId(now = Date.now()): string {
  const db = localDatabase.current()
  let id = now
  while (db.objectForPrimaryKey('Notification', String(id))) id++
  return String(id)
}
