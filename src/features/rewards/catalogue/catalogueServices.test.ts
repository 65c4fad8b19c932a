import { startEmptyDatabase } from '@/core/database/localDatabase'
import { request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import { startTestStore } from '@/core/testStore'
import { FlashDealService } from './flashDealService'
import { PointCashRewardService } from './pointCashRewardService'
import { rewardsService } from './rewardsService'

jest.mock('@/core/requests/request', () => ({
  ...jest.requireActual<object>('@/core/requests/request'),
  request: jest.fn(),
}))

const { have } = startTestStore(
  {},
  { settings: { vipLanguage: 'tch' }, memberProfile: { memberProfile: null } },
)

/** The path and the body of the last request. */
function lastCall(): [path: string, body: unknown] {
  const { url = '', data = null } = jest.mocked(request).mock.lastCall?.[0] ?? {}
  return [url.replace(`${urls.membersBaseUrl}/tch/`, ''), JSON.parse(JSON.stringify(data))]
}

const params = {
  rewardsType: 'all',
  sortType: 'rewards_date',
  startNum: 0,
  endNum: 5,
  minPoint: 0,
  giftCat: [3],
  ecouponCat: [3],
} as const
const window = { start_num: 0, end_num: 5 }

test.each([
  [{ maxPoint: 100000, isHotpick: null }, {}],
  [
    { maxPoint: 500, isHotpick: false },
    { maxPoint: 500, isHotpick: false },
  ],
])('the filter %j is sent to the catalogue as %j', (given, sent) => {
  void rewardsService.fetchRewards([5, 7], { ...params, ...given })
  const { startNum: _start, endNum: _end, ...others } = params
  const body = { ...others, ...window, mallId: [5, 7], memberId: '', ...sent }
  expect(lastCall()).toEqual(['reward/allmall/v2', body])
})

test('the catalogue hears who is asking', () => {
  have({ memberProfile: { memberProfile: { content: { memberId: 'M1' } } } })
  void rewardsService.fetchRewards([1], params)
  expect(lastCall()[1]).toMatchObject({ memberId: 'M1' })
})

const paid = { qty: 1, password: 'secret' }
const forPoints = PointCashRewardService.postRedeemBonusPointPointCashRewardRedemptionRequest
const withMoney =
  PointCashRewardService.postRedeemBonusPointWithCashPointCashRewardRedemptionRequest
const tier = { rewardId: 'X', mallId: 5, tier: '1', buyerType: 'ios', ...paid }
const reservation = { mallId: 5, id: 'X', ...paid }

test.each([
  {
    send: () => rewardsService.reserveGift({ ...reservation, isGift: true }, 'token'),
    call: ['redemption/giftreservebybonuspoint', { mallId: 5, ...paid, giftId: 'X' }],
  },
  {
    send: () => rewardsService.reserveGift({ ...reservation, isGift: false }, 'token'),
    call: ['redemption/couponredeembybonuspoint', { mallId: 5, ...paid, couponId: 'X' }],
  },
  {
    send: () => forPoints({ ...paid, sessionId: 9 }, 'E', 'token'),
    call: ['event/enrollment', { ...paid, sessionId: 9 }],
  },
  {
    send: () => withMoney({ ...tier, rewardType: 'G' }, 'G', 'token'),
    call: ['redemption/rewardreserveredeembytier', { ...tier, rewardType: 'G', redeemAction: 'P' }],
  },
  {
    send: () => withMoney({ ...tier, rewardType: 'E' }, 'E', 'token'),
    call: ['redemption/rewardreserveredeembytier', { ...tier, rewardType: 'E' }],
  },
])('a member pays at $call', ({ send, call }) => {
  void send()
  expect(lastCall()).toEqual(call)
  expect(jest.mocked(request).mock.lastCall?.[0].headers).toMatchObject({ 'x-api-token': 'token' })
})

test.each([
  [1, 0],
  [5, 5],
])('a reward is shared for mall %i as for %i', (mallId, shared) => {
  const link = PointCashRewardService.getPointCashRewardShareLink({ couponId: 'CC1' }, mallId)
  expect(link).toBe(`${urls.shareUrl}rewards/${shared}/CC1`)
})

test('flash deals have bookmarks and a flag of their own', async () => {
  startEmptyDatabase()
  FlashDealService.recordBookmarkFlashDeal({ objectId: 'GG1' })
  expect(FlashDealService.checkFlashDealIsBookmarked('GG1')).toBe(true)
  expect(PointCashRewardService.checkPointCashRewardIsBookmarked('GG1')).toBe(false)
  FlashDealService.recordBookmarkFlashDeal({ objectId: 'GG1' })
  expect(FlashDealService.retrieveBookmarkedFlashDeal()).toEqual([])

  expect(await FlashDealService.checkIsIgnoreFlashDealCampaignChecking()).toBeNull()
  await FlashDealService.updateIsIgnoreFlashDealCampaignChecking(false)
  expect(await FlashDealService.checkIsIgnoreFlashDealCampaignChecking()).toBe('false')
})
