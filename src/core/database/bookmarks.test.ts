import { updateBookmark } from './bookmarks'
import { localDatabase, startEmptyDatabase } from './localDatabase'
import { createOffers } from './offers'

const texts = { en: 'A', sc: 'B', tc: 'C' }
const merchantOffer = {
  id: 7,
  merchant_name: texts,
  offer_name: texts,
  offer_desc: texts,
  offer_tnc: texts,
  offer_hero_image: '',
  merchant_logo: '',
  categories: [],
  malls: [],
  first_mall_id: 0,
  isDeleted: false,
}

beforeEach(startEmptyDatabase)

test('a bookmark is turned over and back', () => {
  const database = localDatabase.current()
  database.write(() => database.create('MerchantOffer', merchantOffer))
  expect(updateBookmark('MerchantOffer', 7)).toMatchObject([{ id: 7, isBookmarked: true }])
  expect(updateBookmark('MerchantOffer', 7)).toMatchObject([{ id: 7, isBookmarked: false }])
  expect(updateBookmark('MerchantOffer', 8)).toEqual([])
})

test('an offer of a mall that is not stored has an empty mall name', () => {
  const mallName = { en: '', sc: '', tc: '' }
  expect(createOffers([{ id: 1, mall_id: 3 }])).toEqual([{ id: 1, mall_id: 3, mallName }])
  expect(createOffers(null)).toEqual([])
})
