import 'fake-indexeddb/auto'
import { IDBFactory } from 'fake-indexeddb'
import type * as DatabaseStorageModule from '@/platform/databaseStorage.web'
import type { RowChange } from '@/platform/storedRow'
import type * as LocalDatabase from './localDatabase'
import version4File from './version4File.json'

const mockRecordError = jest.fn()
jest.mock('@/platform/crashReporter', () => ({
  crashReporter: { recordError: mockRecordError },
}))
jest.mock('@/platform/databaseStorage', () =>
  jest.requireActual<object>('@/platform/databaseStorage.web'),
)

/** Loads the modules anew, as a start of the app does. What the browser has stored stays. */
async function start() {
  jest.resetModules()
  const modules = jest.requireActual<typeof LocalDatabase>('./localDatabase')
  await modules.loadDatabase()
  return { ...modules, db: modules.localDatabase.current() }
}

async function storeFile(rows: readonly RowChange[]) {
  jest.resetModules()
  const path = '@/platform/databaseStorage.web'
  const { databaseStorage } = jest.requireActual<typeof DatabaseStorageModule>(path)
  await databaseStorage.read()
  await databaseStorage.write(rows)
}

const message = (id: string) => ({ id, title: 'Sale', body: 'Today', sentDate: new Date(5) })

beforeEach(() => {
  mockRecordError.mockClear()
  globalThis.indexedDB = new IDBFactory()
})

test('what was written is there after the next start, without waiting for the write', async () => {
  const first = await start()
  first.db.write(() => first.db.create('Notification', message('1')))
  first.db.write(() => first.db.create('Notification', message('2')))
  first.db.write(() => first.db.delete('Notification', '1'))
  const { db } = await start()
  expect([...db.objects('Notification')]).toEqual([{ ...message('2'), unread: true }])
  expect(mockRecordError).not.toHaveBeenCalled()
})

test('refuses to open what has not been loaded', () => {
  jest.resetModules()
  const { localDatabase } = jest.requireActual<typeof LocalDatabase>('./localDatabase')
  expect(() => localDatabase.current()).toThrow('loaded')
})

test('a file of version 4 goes through every version up to the newest', async () => {
  await storeFile(version4File)
  const first = await start()
  await first.flushDatabase()
  for (const { db } of [first, await start()]) {
    const [mall] = db.objects('Mall')
    expect(mall).toMatchObject({ id: 3, sort: 0, diningRewardLastRefreshTime: null })
    expect(mall?.mallName?.tc).toBe('海濱廣場')
    expect(db.objects('FavoriteMall')[0]?.mall).toBe(mall)
    expect(db.objects('Dining')).toHaveLength(0)
    expect(db.objectForPrimaryKey('Shop', 812)).toMatchObject({ isbookmark: true, vittly: 57 })
    expect(db.objectForPrimaryKey('Offer', 41)).toMatchObject({
      offer_details: '',
      offer_date: new Date('2021-03-01T00:00:00Z'),
      specialOffer: { specialOfferTitle: { en: 'Book now' } },
    })
    expect(db.objects('Bookmark')[0]?.availableMallIds).toEqual([3, 5])
    expect(db.objects('MyReward')[0]?.couponCode).toBe('PK-2291')
    expect(db.objects('EventHistory')[0]).toMatchObject({ eventAttendMode: '', qrCodes: null })
    expect(db.objects('SearchHistory')[0]?.keyword).toBe('拉麵')
  }
})

const versionRow = { table: 'schema', key: 'version', place: 0, text: '8' }
test.each([
  ['of a later version', [{ ...versionRow, text: '9' }]],
  ['without a version', version4File.slice(1)],
  ['with a damaged record', [versionRow, { table: 'Shop', key: '1', place: 1, text: '[1,' }]],
])('a file %s is set aside, reported, and makes way for an empty one', async (_, rows) => {
  await storeFile(rows)
  const first = await start()
  expect(first.db.objects('Shop')).toHaveLength(0)
  expect(mockRecordError).toHaveBeenCalledTimes(1)
  first.db.write(() => first.db.create('Notification', message('1')))
  await first.flushDatabase()
  expect((await start()).db.objects('Notification')).toHaveLength(1)
  expect(mockRecordError).toHaveBeenCalledTimes(1)
  expect(await indexedDB.databases()).toHaveLength(2)
})

test('a write that the browser gives up is reported, and flushing tells', async () => {
  const { db, flushDatabase } = await start()
  await flushDatabase()
  const failure = new Error('quota')
  jest.spyOn(IDBObjectStore.prototype, 'add').mockImplementationOnce(() => {
    throw failure
  })
  db.write(() => db.create('Notification', message('1')))
  await expect(flushDatabase()).rejects.toBe(failure)
  expect(mockRecordError).toHaveBeenCalledTimes(1)
})
