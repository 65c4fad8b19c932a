import { localDatabase } from './localDatabase'

/**
 * Brings the database file to the newest version, one version at a time. The first use of the database does
 * the same; the start of the app calls this before anything is drawn.
 */
export function databaseMigration() {
  localDatabase.current()
}
