import { localDatabase } from './localDatabase'

/** The first use of the database does the same. The start of the app calls this before anything is drawn. */
export function databaseMigration() {
  localDatabase.current()
}
