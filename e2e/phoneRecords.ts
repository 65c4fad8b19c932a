import type { Page } from '@playwright/test'
import { Database } from '../src/core/database/engine/database'
import { toTexts } from '../src/core/database/engine/journal'
import { schemaVersions } from '../src/core/database/schema/schemaVersions'

/**
 * Leaves records on the phone, as an earlier run of the app would have: an open page finds them when it
 * is loaded again.
 */
export async function keepOnPhone(page: Page, keep: (database: Database) => void) {
  const { schemaVersion, types } = schemaVersions.current()
  const texts: string[] = []
  const database = new Database(types, new Map(), changes => {
    texts.push(...toTexts(schemaVersion, changes))
  })
  database.write(() => keep(database))
  await page.evaluate(async journal => {
    const [{ name } = {}] = (await indexedDB.databases()).filter(one => /^local-/.test(one.name!))
    await new Promise((resolve, reject) => {
      const opening = indexedDB.open(name!)
      opening.onerror = reject
      opening.onsuccess = () => {
        const transaction = opening.result.transaction('journal', 'readwrite')
        transaction.oncomplete = resolve
        transaction.onabort = reject
        for (const text of journal) transaction.objectStore('journal').add(text)
      }
    })
  }, texts)
}
