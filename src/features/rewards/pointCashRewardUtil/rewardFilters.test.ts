import { i18n } from '@/core/language/i18n'
import {
  filterPointCashRewardListByBookmarkedPointCashRewardListAndSelectedMallId as filterBookmarks,
  filterPointCashRewardListByIsHaveInventory,
  filterPointCashRewardListBySearchBoxInput,
  filterPointCashRewardListBySelectedMallId,
  getSortedAndFilteredPointCashRewardList,
} from './rewardFilters'
import type { PointCashRewardRecord } from './rewardRecord'

const reward = (giftId: string, fields: Partial<PointCashRewardRecord> = {}) => ({
  mallId: 0,
  rewardType: 'G' as const,
  giftId,
  ...fields,
})
const priced = (giftId: string, points: number, fields?: Partial<PointCashRewardRecord>) =>
  reward(giftId, { type: 'B', redeemBonusPoints: [{ bonus_point: points }], ...fields })
const idsOf = (rewards: readonly PointCashRewardRecord[]) => rewards.map(({ giftId }) => giftId)

const anyPrice = {
  requirePointRangeStart: 0,
  requirePointRangeEnd: 100_000,
  requirePointCashRewardCategoryList: [],
}
const unsorted = { orderBy: '', orderAscending: true, text: '' }
const all = { mallId: 1, searchText: '', filterOption: anyPrice, sortingSelection: unsorted }

afterEach(() => (i18n.locale = 'en'))

test.each([
  { mallId: 12, ids: ['reserved anywhere', 'own', 'enabled'] },
  { mallId: 0, ids: ['reserved anywhere', 'own', 'enabled', 'other'] },
])('mall $mallId has $ids', ({ mallId, ids }) => {
  const rewards = [
    reward('reserved anywhere', { reserveInMall: { mallId: [] } }),
    reward('own', { mallId: 12 }),
    reward('enabled', { enableInMall: { mallId: [3, 12] } }),
    reward('other', { mallId: 14 }),
  ]
  expect(idsOf(filterPointCashRewardListBySelectedMallId(rewards, mallId))).toEqual(ids)
  const bookmarks = [{ objectId: 'enabled' }, { objectId: 'gone' }]
  expect(idsOf(filterBookmarks(rewards, bookmarks, mallId))).toEqual(['enabled'])
})

test.each([
  { end: 100_000, ids: ['free', 'dear'] },
  { end: 99_900, ids: ['free'] },
])('a range up to $end holds $ids, and nothing without a price', ({ end, ids }) => {
  const rewards = [priced('free', 0), priced('dear', 120_000), reward('unpriced')]
  const filterOption = { ...anyPrice, requirePointRangeEnd: end }
  expect(idsOf(getSortedAndFilteredPointCashRewardList(rewards, { ...all, filterOption }))).toEqual(
    ids,
  )
})

test('categories are chosen by their names in the language of the interface', () => {
  const names = { rewardCategoryNameLang1: 'Gifts', rewardCategoryNameLang2: '禮品' }
  const rewards = [priced('vase', 500, names), priced('tea', 500)]
  const filterOption = { ...anyPrice, requirePointCashRewardCategoryList: ['Gifts'] }
  const filter = () => getSortedAndFilteredPointCashRewardList(rewards, { ...all, filterOption })
  expect(idsOf(filter())).toEqual(['vase'])
  i18n.locale = 'tc'
  expect(idsOf(filter())).toEqual([])
})

test.each([
  { text: 'wooden', ids: ['train'] },
  { text: '花束', ids: ['flowers'] },
  { text: 'PEONY', ids: ['flowers'] },
  { text: '', ids: ['train', 'flowers'] },
])('a search for "$text" finds $ids, though a name is missing', ({ text, ids }) => {
  const rewards = [
    reward('train', { nameLang1: 'Wooden Train' }),
    reward('flowers', { giftNameLang3: '时令花束', brandNameLang1: 'Peony Post' }),
  ]
  expect(idsOf(filterPointCashRewardListBySearchBoxInput(rewards, text))).toEqual(ids)
})

test('events are there as long as they have places, all else as long as it is in stock', () => {
  const rewards = [
    reward('left', { inventory: [{ mallId: 5, stockLevel: 1 }] }),
    reward('elsewhere', { inventory: [{ mallId: 8, stockLevel: 1 }] }),
    reward('open', { rewardType: 'E', hasQuota: true }),
    reward('full', { rewardType: 'E', hasQuota: false, unlimitedInventory: true }),
  ]
  expect(idsOf(filterPointCashRewardListByIsHaveInventory(rewards, 5))).toEqual(['left', 'open'])
})

const dated = (giftId: string, start?: string, end?: string, points = 0) =>
  priced(giftId, points, { startDate: start, endDate: end })
const rewards = [
  dated('a', '2026-05-03 09:00:00', '2026-06-01 00:00:00', 500),
  dated('b', '2026-05-01 18:00:00', undefined, 500),
  dated('c', '2026-05-01 09:00:00', '2026-05-20 00:00:00', 800),
  { ...dated('d', undefined, '2026-06-01 23:00:00'), redeemBonusPoints: [] },
]

test.each([
  { orderBy: 'ORDER_BY_CLOSEST_DATE', orderAscending: false, ids: 'dabc' },
  { orderBy: 'ORDER_BY_CLOSEST_DATE', orderAscending: true, ids: 'bcad' },
  { orderBy: 'ORDER_BY_END_DATE', orderAscending: false, ids: 'badc' },
  { orderBy: 'ORDER_BY_END_DATE', orderAscending: true, ids: 'cadb' },
  { orderBy: 'ORDER_BY_REQUIRED_BONUS_POINT', orderAscending: false, ids: 'cbad' },
  { orderBy: 'ORDER_BY_REQUIRED_BONUS_POINT', orderAscending: true, ids: 'bacd' },
  { orderBy: 'other', orderAscending: true, ids: 'abcd' },
])('by $orderBy, ascending $orderAscending, they stand as $ids', ({ ids, ...order }) => {
  jest.useFakeTimers({ now: new Date(2026, 4, 4, 12) })
  // Objects from the store are frozen.
  const sorted = getSortedAndFilteredPointCashRewardList(Object.freeze(rewards), {
    ...all,
    filterOption: null,
    sortingSelection: { ...order, text: '' },
  })
  expect(idsOf(sorted).join('')).toBe(ids)
  jest.useRealTimers()
})
