import { localDatabase, startEmptyDatabase } from '@/core/database/localDatabase'
import type { RewardEntry } from '../catalogue/rewardsReplies'
import { createRewardObjs } from './createRewardObjs'

test('turns the older catalogue into gifts, e-coupons and events, and marks the bookmarks', () => {
  startEmptyDatabase()
  const database = localDatabase.current()
  database.write(() => database.create('Bookmark', { objectId: '55' }))
  const texts = { name: 'Jazz', description: '', tnc: '', image: '', status: 'A' }
  const points = [{ memberLevelId: 1, redeemBonusPointsBalance: 900 }]
  const [gift, coupon, event] = createRewardObjs([
    { rewardId: 'GG001', mallId: 7, rewardName: 'Tea', redeemBonusPoints: points },
    { rewardId: 'CC002', mallId: 0, inventoryMode: 'S' },
    { eventId: 55, mallId: 3, ...texts },
  ])
  expect(gift).toMatchObject({ isGift: true, title: 'Tea', point: 900, isbookmark: false })
  expect(coupon).toMatchObject({ rewardType: 'C', point: '', availableAtNumberOfMalls: 'ALL' })
  expect(event).toMatchObject({ eventId: 55, isMallEvent: true, isbookmark: true })
})

test.each<{ entry: RewardEntry; count: unknown }>([
  { entry: { rewardId: 'GG1', mallId: 0, reserveInMall: { mallId: [3, 9] } }, count: 2 },
  { entry: { rewardId: 'GG1', mallId: 0, reserveInMall: { mallId: [] } }, count: 'ALL' },
  { entry: { rewardId: 'CC1', mallId: 0, reserveInMall: { mallId: [3, 9] } }, count: 2 },
  {
    entry: { rewardId: 'CC1', mallId: 12, inventoryMode: 'M', reserveInMall: { mallId: [3] } },
    count: 1,
  },
])('$entry is offered in $count malls', ({ entry, count }) => {
  const [reward] = createRewardObjs([entry])
  expect(reward).toMatchObject({ availableAtNumberOfMalls: count })
})
