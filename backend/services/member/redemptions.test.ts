/*
 * Follows rewards through the backend: redeeming them for points, using a coupon in a shop,
 * listing the history and reading a code at a till. Each test starts from a reset world with a
 * fresh login, so the stocks, prices and earlier redemptions it counts on are the same every time.
 * The effects are checked through other routes, such as the reward's page for the stock and the
 * list of movements for the points, and not through the reply of the redemption alone.
 */
import { keyOf } from '../../keys'
import { startTestBackend, type TestBackend } from '../../testClient'
import { couponCodeOf } from '../../world/redemptions'
import { storesOf } from '../../world/stores'

let backend: TestBackend
let token: string
beforeAll(async () => {
  backend = await startTestBackend()
})
beforeEach(async () => {
  await backend.call('/_control/reset', { method: 'POST' })
  token = await backend.logIn()
})
afterAll(() => backend.close())

type Coupon = { couponRedemptionTransactionId: string; couponId: string; status: string }
type Coupons = { content: { couponRedemptionTransactionList: Coupon[] } }
type Movements = { content: { memberBonusTransactionList: { points: number }[] } }
type Detail = { content: { result: { totalInventory: number } } }

const coupons = async () =>
  (await backend.askAs<Coupons>(token, '/member/couponredemptionhistory')).content
    .couponRedemptionTransactionList
/**
 * This is the newest movement and not a total, so after a redemption it is the negative cost of
 * the whole order.
 */
const spent = async () =>
  (await backend.askAs<Movements>(token, '/member/bonuspointhistory')).content
    .memberBonusTransactionList[0]?.points
async function stockOf(rewardId: string) {
  const body = { rewardId, rewardType: rewardId.startsWith('GG') ? 'G' : 'C' }
  return (await backend.askAs<Detail>(token, '/reward/detail', body)).content.result.totalInventory
}

const macarons = { couponId: 'CC2005', mallId: 5, qty: 2, password: 'Vantor88' }
/**
 * The changes come last and so replace single fields of an order that is valid without them.
 */
const redeem = (changes: object = {}) =>
  backend.askAs(token, '/redemption/couponredeembybonuspoint', { ...macarons, ...changes })

test('two coupons cost their points, come out of the stock and are in the history', async () => {
  expect(await stockOf('CC2005')).toBe(12)
  expect(await redeem()).toMatchObject({ status: 'S000' })
  // Two pieces leave 12 - 2 = 10 in stock and cost 2 × 450 = 900 points, booked as one movement.
  expect([await stockOf('CC2005'), await spent()]).toEqual([10, -900])
  const own = (await coupons()).filter(({ couponId }) => couponId === 'CC2005')
  expect(own.map(({ status }) => status)).toEqual(['R', 'R'])
  // Each piece needs an id of its own, because it is used separately.
  expect(new Set(own.map(one => one.couponRedemptionTransactionId)).size).toBe(2)
})

// Every row breaks one rule and keeps those that are checked earlier, or another status would come
// back. Thirteen pieces are one more than the stock of 12, and the last row must pass the stock
// check to fail on its points.
test.each([
  { why: 'a wrong password', changes: { password: 'else' }, status: 'F605' },
  { why: 'an unknown coupon', changes: { couponId: 'CC1' }, status: 'F2104' },
  { why: 'one that costs dollars, too', changes: { couponId: 'CC2004' }, status: 'F2104' },
  { why: 'another mall', changes: { mallId: 8 }, status: 'F400' },
  { why: 'more than there are', changes: { qty: 13 }, status: 'F2111' },
  { why: 'too few points', changes: { couponId: 'CC2006', mallId: 34, qty: 14 }, status: 'F2112' },
])('refuses $why and changes nothing', async ({ changes, status }) => {
  // The stock, the newest movement and the coupons are compared together, so that a redemption
  // that was carried out halfway would be noticed.
  const state = () => Promise.all([stockOf('CC2005'), spent(), coupons()])
  const before = await state()
  expect(await redeem(changes)).toMatchObject({ status, content: null })
  expect(await state()).toEqual(before)
})

test('takes points alone where a reward can be paid in several ways', async () => {
  const byTier = (tier: string) =>
    backend.askAs(token, '/redemption/rewardreserveredeembytier', {
      rewardId: 'GG1007',
      rewardType: 'G',
      redeemAction: 'P',
      mallId: 5,
      qty: 1,
      tier,
      password: 'Vantor88',
      buyerType: 'android',
    })
  // The first tier includes dollars and is refused here; the second costs 900 points and nothing
  // else. Tiers are counted from 1.
  expect(await byTier('1')).toMatchObject({ status: 'F2113' })
  expect(await byTier('2')).toMatchObject({ status: 'S000' })
  expect(await spent()).toBe(-900)
})

test('a coupon is used once, with the code of a shop that takes it', async () => {
  await redeem({ qty: 1 })
  // New redemptions are put in front, so the first coupon is the one just redeemed.
  const [coupon] = await coupons()
  const at = (mallId: number, brand: string) =>
    couponCodeOf(storesOf(mallId).find(store => store.brand.key === brand)!)
  const use = (shopPassword: string) =>
    backend.askAs(token, '/coupon/use', { ...coupon, shopPassword })
  // A refusal must leave the coupon as it was, since the next call uses the same one with success.
  expect(await use(at(5, 'bellarose'))).toMatchObject({ status: 'F2114' })
  expect(await use(at(5, 'maison-orle'))).toMatchObject({
    status: 'S000',
    content: { usedMallName: 'Solane Place', itemName: 'Macaron Trio and a Pot of Jasmine Tea' },
  })
  // The code is right this time, but the status is checked before the code.
  expect(await use(at(5, 'maison-orle'))).toMatchObject({ status: 'F2115' })
  expect((await coupons())[0]).toMatchObject({ couponId: 'CC2005', status: 'U' })
})

test('the history has the open ones apart, and only what is asked for', async () => {
  type Item = { rewardRedemptionTransactionId: string; rewardType: string; status: string }
  // Every item is shortened to its type and status, 'CR' being a redeemed coupon. The lists come
  // in the order of the reply: gifts, coupons, certificates, and those used or expired.
  const list = async (flags: object) => {
    const body = { numberOfLastRecord: 200, sortedBy: 'R', ...flags }
    const path = '/rewardredemptiontransaction/filteredlist'
    const { content } = await backend.askAs<{ content: Record<string, Item[]> }>(token, path, body)
    return Object.values(content).map(items => items.map(one => one.rewardType + one.status))
  }
  // A coupon for all malls is redeemed with mall 0. It is the one that fills the list of
  // certificates.
  await redeem({ couponId: 'CC2002', mallId: 0, qty: 1 })
  // 'GR' is a gift that was collected, which is why it is among the closed ones despite its
  // status.
  const closed = ['GR', 'CU', 'GC', 'GR', 'CE']
  expect(await list({})).toEqual([['GP'], ['CR'], ['CR'], closed])
  // Both collected gifts and the used coupon remain; the cancelled gift and the expired coupon
  // drop out.
  expect(await list({ showUsed: true })).toEqual([[], [], [], ['GR', 'CU', 'GR']])
  expect(await list({ showRedeemed: true, showExpired: true })).toEqual([
    ...[['GP'], ['CR'], ['CR']],
    ['CE'],
  ])
})

test('a till reads the code that a member shows', async () => {
  const server = (path: string, body: object, login = token) =>
    backend.json<Record<string, string>>(`/point-dollar/coupon/${path}`, {
      headers: { 'x-api-key': keyOf('POINT_DOLLAR_API_KEY'), 'x-api-token': login },
      body,
    })
  const { couponRedemptionTransactionId } = (await coupons()).find(({ status }) => status === 'R')!
  const body = { couponRedemptionTransactionId }
  expect(await server('create', body, 'else')).toEqual({ errorCode: 'F101' })
  // Another member's coupon is reported as not found.
  const stranger = await backend.logIn('60000007')
  expect(await server('create', body, stranger)).toEqual({ errorCode: 'F404' })

  // The whole reply is sent back as the body of the status call.
  const code = await server('create', body)
  expect(await server('status', code)).toMatchObject({ status: 'Pending' })
  expect((await backend.call('/_control/till', { method: 'POST' })).status).toBe(200)
  expect(await server('status', code)).toMatchObject({ ...body, status: 'Redeemed' })
  // The first visit to the till settled the pending code, so a second one finds nothing to do.
  expect((await backend.call('/_control/till', { method: 'POST' })).status).toBe(409)
})
