import type { Page } from '@playwright/test'
import { storesOf } from '../backend/world/stores'
import { Database } from '../src/core/database/engine/database'
import { toTexts } from '../src/core/database/engine/journal'
import { schemaVersions } from '../src/core/database/schema/schemaVersions'

/**
 * Stores records on the phone, as an earlier run of the app would. An open page reads them when it is
 * reloaded.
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

/** The fields that tickets and bookings at a restaurant of Solane Place share. */
function visitTo(restaurant: string) {
  const { id, mallId } = storesOf(5).find(({ brand }) => brand.key === restaurant)!
  const place = { mall_id: mallId, shop_id: id, rId: id, phase_id: 1, ticket_type: 1, alertType: 0 }
  return { ...place, title: 1, name: 'JULIAN HO', phoneNum: '60000001', noOfPeople: 2 }
}

/** A ticket as the phone stores it. */
export const ticketAt = (restaurant: string, qId: number, myQueue: string) => ({
  ...visitTo(restaurant),
  id: `ticket ${qId}`,
  type: 'ticket',
  qId,
  myQueue,
  currentQueue: 'A040',
  exceedNo: 12,
  expired: false,
  suspendEn: '',
  suspendZht: '',
  suspendZhs: '',
  createdTime: new Date(),
})

/** A booking as the phone stores it. */
export const bookingAt = (restaurant: string, revId: number, revDate: string, revTime: string) => ({
  ...visitTo(restaurant),
  id: `booking ${revId}`,
  type: 'booking',
  revId,
  revDate,
  revTime,
  time: '',
  preference: '',
  purpose: '',
  sp_dishes: '[]',
})
