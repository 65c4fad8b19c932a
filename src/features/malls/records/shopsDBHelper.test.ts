import { localDatabase, startEmptyDatabase } from '@/core/database/localDatabase'
import { mallDBHelper } from './mallDBHelper'
import { ShopsDBHelper, type ShopEntry } from './shopsDBHelper'

const name = (en: string) => ({ en, sc: '', tc: '' })
const noName = name('')
const flags = { table_booking: '1', ticket: '0', newShop: '0', hasOffer: '0' }
const shop = (id: number, rest: Partial<ShopEntry> = {}) => ({
  id,
  mall_id: '5',
  ...flags,
  ...rest,
})
const floorplan = [{ id: 51, phaseId: 1, floor: name('L1') }]
const save = (...shops: object[]) => ShopsDBHelper.saveAllShopsInfo({ floorplan, shop: shops }, 5)
const idsOfShops = () =>
  localDatabase
    .current()
    .objects('Shop')
    .map(({ id }) => id)

beforeEach(() => {
  startEmptyDatabase()
  const phase = [{ phase_id: 1, phase_name: name('Atrium') }]
  mallDBHelper.createMalls({ mall: [{ id: 5, phase }] }, [])
})

test('names the floor and the building of each unit, where the file knows them', () => {
  const shopUnits = [
    { shop_unit: '101', floor_id: 51 },
    { shop_unit: 'K1', floor_id: 99 },
  ]
  expect(save(shop(1, { shopUnits, menu: name('/menu.pdf'), vittly: '12' }))).toBe(true)
  const record = ShopsDBHelper.fetchShopFromDB(1)
  expect(JSON.parse(record?.shopUnits ?? '')).toEqual([
    { shop_unit: '101', floor_id: 51, floorName: name('L1'), phaseName: name('Atrium') },
    { shop_unit: 'K1', floor_id: 99, floorName: noName, phaseName: noName },
  ])
  expect(record).toMatchObject({ menu1: JSON.stringify(name('/menu.pdf')), menu2: '', vittly: 12 })
  expect(ShopsDBHelper.fetchShopVittlyId(12, 5)).toBe(12)
  expect(ShopsDBHelper.fetchShopVittlyId(12, 6)).toBe(0)
})

test('a newer file drops the shops that have left, and keeps bookmarks', () => {
  save(shop(1), shop(2), shop(3))
  const database = localDatabase.current()
  database.write(() => database.update('Shop', 1, { isbookmark: true }))
  save(shop(1), shop(2, { offline_date: '01-02-2020 00:00:00' }), shop(4, { offline_date: '' }))
  expect(idsOfShops()).toEqual([1, 4])
  expect(ShopsDBHelper.fetchShopFromDB(1)?.isbookmark).toBe(true)
})

test('a file with a shop that lacks what it needs changes nothing', () => {
  save(shop(1, { phone: '3555 0101' }))
  for (const missing of Object.keys(flags)) {
    expect(save(shop(2), shop(1, { [missing]: undefined }))).toBe(false)
  }
  expect(idsOfShops()).toEqual([1])
  expect(ShopsDBHelper.fetchShopFromDB(1)?.phone).toBe('3555 0101')
  // What the shop may do without is gone with the newer file.
  save(shop(1))
  expect(ShopsDBHelper.fetchShopFromDB(1)?.phone).toBeNull()
})

test('categories are stored once, without those that cannot be read', () => {
  const category_name = name('Books')
  ShopsDBHelper.saveAllShopCategoryData([
    { id: 'none', parent_id: 1, category_name },
    { id: '10', parent_id: '', type: 'Shopping', category_name },
  ])
  ShopsDBHelper.saveAllShopCategoryData([{ id: 11, parent_id: 10, category_name }])
  expect([...localDatabase.current().objects('ShopCategory')]).toEqual([
    {
      id: 10,
      parent_id: 999,
      type: 'Shopping',
      category_name: JSON.stringify(category_name),
      category_name_all: category_name,
    },
  ])
})
