import { File } from 'expo-file-system'
import { defaultDatabaseDirectory, openDatabaseSync, type SQLiteDatabase } from 'expo-sqlite'
import type { DatabaseStorage } from './databaseStorage.types'
import { sqliteStorage } from './sqliteStorage'

const FILE_NAME = 'local.db'

export const databaseStorage: DatabaseStorage = sqliteStorage({
  open: () => openDatabaseSync(FILE_NAME),
  setAside(connection) {
    try {
      ;(connection as SQLiteDatabase | undefined)?.closeSync()
    } catch {
      // A damaged file may fail to close, but can still be renamed.
    }
    const label = `aside-${Date.now()}`
    // SQLite keeps recent changes in two further files.
    for (const suffix of ['', '-wal', '-shm']) {
      const file = new File(`file://${defaultDatabaseDirectory}`, FILE_NAME + suffix)
      if (file.exists) file.rename(`${label}-${FILE_NAME}${suffix}`)
    }
  },
})
