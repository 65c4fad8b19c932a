import { getSortedMyRewardItems, REWARDS_COUPON, REWARDS_GIFT } from './myRewards'

test('what can still be used stands first, then what has been, each the newest first', () => {
  const inMarch = (day: number) => new Date(2026, 2, day)
  const rewards = [
    { id: 'used', type: REWARDS_COUPON, status: 'U', usedDatetime: inMarch(9) },
    { id: 'undated', type: REWARDS_COUPON, status: 'E', expiryDate: null },
    { id: 'expired', type: REWARDS_GIFT, status: 'C', reserveExpiryDate: inMarch(1) },
    { id: 'coupon', type: REWARDS_COUPON, status: 'R', redeemDatetime: inMarch(1) },
    { id: 'gift', type: REWARDS_GIFT, status: 'P', reserveDatetime: inMarch(5) },
    { id: 'collected', type: REWARDS_GIFT, status: 'R', redeemDatetime: inMarch(20) },
  ]
  expect(getSortedMyRewardItems(Object.freeze(rewards)).map(({ id }) => id)).toEqual([
    ...['gift', 'coupon', 'collected', 'used'],
    ...['expired', 'undated'],
  ])
})
