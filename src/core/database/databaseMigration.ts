import { localDatabase } from './localDatabase'

/**
 * Brings the database file to the newest version, one version at a time. Whoever opens the database
 * first sets this off; the start of the app does it on purpose, before anything is drawn.
 */
export function databaseMigration() {
  localDatabase.current()
}
