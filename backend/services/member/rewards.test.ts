/*
 * Checks the reward, category, catalogue and brand routes of the member API by calling a running
 * test backend and comparing replies with known ids and amounts. One backend is started for all
 * tests here and closed after the last. Requests pass through ask, which adds the key header and
 * puts the language in the path; open builds on it and keeps just the content, and list builds on
 * open with the switches of the sorted list. No test uses a value found by another, so each can be
 * read alone.
 */
import { keyOf } from '../../keys'
import { startTestBackend, type TestBackend } from '../../testClient'

let backend: TestBackend
beforeAll(async () => {
  backend = await startTestBackend()
})
afterAll(() => backend.close())

type Row = Record<string, unknown> & { rewardId?: string; eventId?: number; type: string }
type Lists = Record<string, Row[]>

/**
 * Gives the whole reply, so a test can look at the status of a refusal. It also suits the older
 * catalogue, whose fields are read from the top of the reply and not from a content.
 */
const ask = <Reply>(path: string, body: object = {}, language = 'eng') =>
  backend.json<Reply>(`/member-api/${language}${path}`, {
    headers: { 'x-api-key': keyOf('MEMBER_API_KEY') },
    body,
  })
const open = async <Content = Lists>(path: string, body?: object, language?: string) =>
  (await ask<{ content: Content }>(path, body, language)).content

/**
 * Turns on exactly one kind, since the route refuses none or several. The changes are spread last,
 * so they can replace mallId or inventory and add fields such as memberId.
 */
const list = (kind: 'reward' | 'recommend' | 'event', changes: object = {}) =>
  open('/reward/sortedlist', {
    mallId: null,
    inventory: false,
    reward: false,
    recommend: false,
    event: false,
    [kind]: true,
    ...changes,
  })
/**
 * A missing list gives no ids instead of an error, so a test that cares about the difference has
 * to look at the list itself. Events have an eventId and no rewardId, so they come out as
 * undefined.
 */
const idsOf = (rows: Row[] = []) => rows.map(({ rewardId }) => rewardId)

test('lists rewards by kind, the recommended ones together, and events alone', async () => {
  const all = await list('reward')
  // A row without an id fails here, because the optional call then gives undefined, which every
  // counts as false.
  expect(idsOf(all.giftList).every(id => id?.startsWith('GG'))).toBe(true)
  expect(idsOf(all.couponList).every(id => id?.startsWith('CC'))).toBe(true)
  // The checks with every also pass on empty lists, so this count proves that there was something
  // to check. Events have to be an empty list, not a missing one.
  expect([all.giftList!.length + all.couponList!.length > 18, all.eventList]).toEqual([true, []])

  const { rewardList } = await list('recommend')
  // The E shows that events are joined to the gifts and coupons in this one list.
  expect(new Set(rewardList!.map(({ rewardType }) => rewardType))).toEqual(new Set(['G', 'C', 'E']))
  expect(rewardList!.every(({ hotpick }) => hotpick)).toBe(true)
  expect(await list('event')).toMatchObject({ giftList: [], couponList: [] })
  // Two kinds at once are refused. This goes through ask because open would drop the status.
  expect(await ask('/reward/sortedlist', { reward: true, event: true })).toMatchObject({
    status: 'F400',
  })
})

test('leaves out what is not at a mall, and on demand what has run out there', async () => {
  const atMirello = await list('reward', { mallId: 8 })
  expect(idsOf(atMirello.giftList)).toContain('GG1005')
  expect(idsOf(atMirello.giftList)).not.toContain('GG1001')
  expect(idsOf(atMirello.couponList)).toContain('CC2001')
  const inStock = await list('reward', { mallId: 8, inventory: true })
  // Comparing with the filtered earlier list proves that GG1005 alone has gone and that the order
  // of the rest is unchanged.
  expect(idsOf(inStock.giftList)).toEqual(idsOf(atMirello.giftList).filter(id => id !== 'GG1005'))
  // This tea is available at three malls, but sold out at one.
  expect(idsOf((await list('reward', { mallId: 29 })).couponList)).toContain('CC2004')
  const atNimbra = await list('reward', { mallId: 29, inventory: true })
  expect(idsOf(atNimbra.couponList)).not.toContain('CC2004')
  const events = (await list('event')).eventList!
  // This local name hides the helper open until the end of the test, so requests below it have to
  // go through list or ask.
  const open = (await list('event', { inventory: true })).eventList!
  expect(events.filter(({ hasQuota }) => hasQuota)).toEqual(open)
  // Without this, the comparison above would also pass if no event were full and the inventory
  // switch did nothing.
  expect(events.length).toBeGreaterThan(open.length)
})

// A guest gets no list for selected members at all, while a member whose level is too low gets an
// empty one. Hence undefined in one row and an empty array in the other.
test.each([
  { who: 'a guest', memberId: undefined, selected: undefined },
  { who: 'a new member', memberId: '80426207', selected: [] },
  { who: 'a selected member', memberId: '80426173', selected: ['GG1013', 'CC2010'] },
])('offers $who $selected, and the hotel to everybody', async ({ memberId, selected }) => {
  const lists = await list('reward', { memberId })
  // The && lets a missing list through as undefined. Calling idsOf directly would turn it into an
  // empty array and hide the difference between a guest and a new member.
  expect(lists.selectedMemberRewardList && idsOf(lists.selectedMemberRewardList)).toEqual(selected)
  expect(idsOf(lists.harluneRewardList)).toEqual(['CC2011', 'CC2012'])
})

type Category = {
  rewardCategoryName: string
  parentCategory: true | null
  rewardCategoryItem: { rewardType: string; mallId: number; rewardCategoryId: number }[]
}

test.each([
  { language: 'eng', field: 'rewardCategoryNameLang1' },
  { language: 'tch', field: 'rewardCategoryNameLang2' },
  { language: 'sch', field: 'rewardCategoryNameLang3' },
])(
  'names the categories of rewards in $language as the filter does',
  async ({ language, field }) => {
    const categories = await open<Category[]>('/rewardcategory/list', {}, language)
    // Top categories have parentCategory true and are left out, because rewards carry the names of
    // the categories below them.
    const names = categories
      .filter(({ parentCategory }) => !parentCategory)
      .map(({ rewardCategoryName }) => rewardCategoryName)
    // The lists are flattened together, including the hotel's, so that categories used by only one
    // of them are counted.
    const all = [
      ...Object.values(await list('reward')),
      ...Object.values(await list('event')),
    ].flat()
    // Equal sets work in both directions: no reward has a name that the filter lacks, and no
    // category in the filter is without a reward or event.
    expect(new Set(all.map(reward => reward[field]))).toEqual(new Set(names))
  },
)

test('names the way of paying that each reward has, and answers for one alone', async () => {
  const detail = (rewardId: string, rewardType: string) =>
    ask<{ status: string; content: { result: Row } }>('/reward/detail', { rewardId, rewardType })
  const tea = await detail('CC2004', 'C')
  expect(tea.content.result).toMatchObject({ type: 'N', rewardBrandName: 'Maison Orle' })
  expect(tea.content.result.redeemBonusPointsWithCash).toContainEqual({
    tier: '1',
    amount: 120,
    bonusPoints: 800,
    bonus_point: 800,
  })
  // The rate is the saving in whole percent: 1280 less 880 is 400, and 400 of 1280 is 31.25, given
  // as 31.
  const redeemWithCash = { originalAmount: 1280, redeemAmount: 880, discountRate: 31 }
  expect((await detail('GG1002', 'G')).content.result).toMatchObject({ type: 'H', redeemWithCash })
  expect((await detail('3001', 'E')).content.result).toMatchObject({ type: 'B', hasQuota: true })
  // The requested type decides which refusal comes back: F2104 for gifts and coupons, F2105 for
  // events.
  expect(await detail('GG1', 'G')).toMatchObject({ status: 'F2104' })
  expect(await detail('1', 'E')).toMatchObject({ status: 'F2105' })
})

type Catalogue = { start_num: number; totalpages: number; rewardList: Row[] }

test('pages, filters and sorts the older catalogue', async () => {
  const catalogue = (body: object) => ask<Catalogue>('/reward/allmall/v2', body)
  const all = await catalogue({ mallId: [0] })
  // Both ends count and rows start at 0, so 6 to 11 are six rows, the same as slice(6, 12). The
  // number of pages is therefore the full length divided by six, rounded up.
  const page = await catalogue({ mallId: [0], start_num: 6, end_num: 11 })
  expect(page.rewardList).toEqual(all.rewardList.slice(6, 12))
  expect(page).toMatchObject({ start_num: 6, totalpages: Math.ceil(all.rewardList.length / 6) })

  const featured = await catalogue({ mallId: [0], giftCat: [41, 42], ecouponCat: [41, 42] })
  // Only the first two places are compared, which leaves the order of the other rows free.
  expect(idsOf(featured.rewardList).slice(0, 2)).toEqual(['CC2004', 'GG1001'])
  const hotel = await catalogue({ giftCat: [43, 3001], sortType: 'points_low_to_high' })
  expect(idsOf(hotel.rewardList)).toEqual(['CC2009', 'CC2011', 'CC2012'])
  const cheap = await catalogue({ minPoint: 400, maxPoint: 450 })
  // Events pass whatever they cost; a reward must have 2005 or 2007 in its id.
  expect(cheap.rewardList.every(row => row.eventId || /200[57]/.test(row.rewardId!))).toBe(true)
  // The order of the reply is not that of the request, and GG1002 is not expected back. The event
  // is requested as text but returns with a number.
  const some = await catalogue({ rewardIds: ['GG1002', '3001', 'CC2001'] })
  expect(some.rewardList.map(row => row.rewardId ?? row.eventId)).toEqual(['CC2001', 3001])
})

type Shop = { mall_id: string }
type Brand = { brandId: string; brandNameLang1: string; brandShopIdList: Shop[] }
type BrandLists = { brandList: { containBrandList: Brand[] }[] }

test('a florist has its malls and its rewards, and can be found again by its id', async () => {
  const { brandList } = await open<BrandLists>('/brand/list')
  const brands = brandList.flatMap(({ containBrandList }) => containBrandList)
  // The id is looked up by name and then used for the requests below, so the test does not depend
  // on how brands are numbered.
  const { brandId, brandShopIdList } = brands.find(one => one.brandNameLang1 === 'Peony Post')!
  expect(brandShopIdList).toContainEqual({ mall_id: '23' })

  const detail = await open<Lists>('/brand/detail', { brandId })
  expect(detail).toMatchObject({ brandName: 'Peony Post', brandCategoryName: 'Books & Gifts' })
  expect(idsOf(detail.brandRewardList)).toEqual(['GG1001', 'GG1006', 'CC2003'])
  expect(detail.containShopList).toContainEqual({ shopId: 2016, mallId: 2, shopNo: '208' })
  const bookmarks = await open('/brand/bookmarklist', { brandIdList: [brandId, '1'] }, 'tch')
  // Arrays must also agree in length here, so the unknown id 1 has been left out without an error.
  // The detail route refuses the same id with F404.
  expect(bookmarks.brandList).toMatchObject([
    { brandName: '芍藥花舍', shopIdList: brandShopIdList },
  ])
  expect(await ask('/brand/detail', { brandId: '1' })).toMatchObject({ status: 'F404' })
})
