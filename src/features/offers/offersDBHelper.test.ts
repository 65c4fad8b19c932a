import { localDatabase, startEmptyDatabase } from '@/core/database/localDatabase'
import { diningService } from '@/features/dining/diningService'
import { mallDBHelper } from '@/features/malls/records/mallDBHelper'
import { offersDBHelper } from './offersDBHelper'
import { type OfferEntry, offersService } from './offersService'

const fetchOffers = jest.spyOn(offersService, 'fetchOffers')
const entry = (id: number, rest: Partial<OfferEntry> = {}): OfferEntry => ({
  ...{ id, type: 1, mall_id: '5', share_url: '', main_cat: [3], sub_cat: ['4'] },
  ...rest,
})
/** Looks for an offer that is in no file, which refreshes the mall's offers. */
async function refresh(...offer: OfferEntry[]) {
  fetchOffers.mockResolvedValue({ offer })
  expect(await offersDBHelper.fetchOffer(999, 5)).toBeNull()
  return localDatabase
    .current()
    .objects('Offer')
    .map(({ id }) => id)
}

beforeEach(() => {
  startEmptyDatabase()
  mallDBHelper.createMalls({ mall: [{ id: 5 }] }, [])
  jest.spyOn(diningService, 'getShopCategoryList').mockResolvedValue({ shop_cat: [] })
})

test('stores the offers that are online, with the categories that they use', async () => {
  const offline_date = '01-02-2020 00:00:00'
  const special = { specialOfferRegisterApi: '/register' }
  const offers = [
    entry(1, { specialOffer: [], offer_date: '24-12-2026 10:30:00', main_cat: [7, 3] }),
    entry(2, { specialOffer: special }),
    entry(3, { offline_date }),
  ]
  expect(await refresh(...offers)).toEqual([1, 2])
  const database = localDatabase.current()
  expect(database.objectForPrimaryKey('Offer', 1)).toMatchObject({
    specialOffer: null,
    offer_date: new Date(2026, 11, 24),
    offerType: 0,
  })
  expect(database.objectForPrimaryKey('Offer', 2)?.specialOffer).toMatchObject(special)
  expect(database.objectForPrimaryKey('OfferCategories', 5)?.cats).toEqual([7, 3, 4])
})

test('an offer outlives its file while another list holds it, and keeps its bookmark', async () => {
  await refresh(entry(1), entry(2))
  const database = localDatabase.current()
  database.write(() => database.update('Offer', 1, { isHomeOffer: true, isBookmarked: true }))
  expect(await refresh()).toEqual([1])
  await refresh(entry(1))
  expect(database.objectForPrimaryKey('Offer', 1)).toMatchObject({
    isMallOffer: true,
    isHomeOffer: true,
    isBookmarked: true,
  })
})

test('an offer that makes no sense is left out', async () => {
  await refresh(entry(1))
  const withoutCategories = { ...entry(4), main_cat: null as never }
  expect(await refresh(entry(2), entry(NaN), withoutCategories, null as never)).toEqual([2])
})

test('offers that cannot be stored leave the old ones, which are not marked as fresh', async () => {
  const stamp = () => mallDBHelper.getMallObjById(5)?.offerLastRefreshTime
  expect(await refresh(entry(NaN))).toEqual([])
  expect(stamp()).toBeNull()
  await refresh(entry(1))
  expect(stamp()).toEqual(expect.any(Date))
})
