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
      // A damaged file may refuse to close. It can be renamed all the same.
    }
    const label = `aside-${Date.now()}`
    // SQLite keeps recent changes in two files of its own beside the main one.
    for (const suffix of ['', '-wal', '-shm']) {
      const file = new File(`file://${defaultDatabaseDirectory}`, FILE_NAME + suffix)
      if (file.exists) file.rename(`${label}-${FILE_NAME}${suffix}`)
    }
  },
})
