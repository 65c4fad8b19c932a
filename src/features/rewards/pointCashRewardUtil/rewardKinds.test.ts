import {
  checkIsCouponReward,
  checkIsGiftReward,
  getPointCashRewardId,
  getPointCashRewardTypeByPointCashRewardId,
} from './rewardKinds'

test.each([
  { reward: { eventId: 55, rewardId: 'x' }, id: 55 },
  { reward: { rewardType: 'G' as const, rewardId: 'GG1' }, id: 'GG1' },
  { reward: { couponId: 'CC1', rewardId: 'x' }, id: 'CC1' },
  { reward: {}, id: '' },
])('$reward goes by the id $id', ({ reward, id }) => {
  expect(getPointCashRewardId(reward)).toBe(id)
})

test('the kind that a reward names counts before its ids', () => {
  expect(checkIsGiftReward({ giftId: 'GG1' })).toBe(true)
  const coupon = { rewardType: 'C' as const, giftId: 'GG1' }
  expect([checkIsGiftReward(coupon), checkIsCouponReward(coupon)]).toEqual([false, true])
})

test.each([
  ['GG00123', 'G'],
  ['CC00456', 'C'],
  ['EV789', 'E'],
  [789, 'E'],
])('the id %s is one of the kind %s', (id, type) => {
  expect(getPointCashRewardTypeByPointCashRewardId(id)).toBe(type)
})
