import { startEmptyDatabase } from '@/core/database/localDatabase'
import type { MemberMall } from '@/core/member/memberReplies'
import { mallDBHelper } from '@/features/malls/records/mallDBHelper'
import { vipMallListService } from '@/features/malls/records/vipMallListService'
import {
  checkIsPointCashRewardAvailableOnSignalMall,
  getPointCashRewardUtilMallPickerDisplayMallIdList,
} from './rewardMalls'
import type { PointCashRewardRecord } from './rewardRecord'
import {
  checkIsPointCashRewardInSelectedMallOutOfStock,
  getPointCashRewardCurrentStockByMallId,
  getPointCashRewardMallStockDisplayText,
} from './rewardStock'

const stocks = [
  { mallId: 12, stockLevel: 30, reservedStockLevel: 5 },
  { mallId: 14, stockLevel: 10, reservedStockLevel: -2 },
]

test.each([
  { of: 'stocks by mall', record: { inventory: stocks }, all: 35, in12: 25, in14: 10 },
  { of: 'one stock', record: { totalInventory: 8 }, all: 8, in12: 0, in14: 0 },
  { of: 'no mall', record: { inventory: [], totalInventory: 8 }, all: 0, in12: 0, in14: 0 },
])('counts a reward with $of', ({ record, all, in12, in14 }) => {
  const count = (mallId: number) =>
    getPointCashRewardCurrentStockByMallId({ mallId: 0, ...record }, mallId)
  expect([0, 1, 12, 14, 16].map(count)).toEqual([all, all, in12, in14, 0])
})

test('a certificate for all malls is in stock wherever it is asked for', () => {
  const reward = { mallId: 0, inventoryMode: 'S', inventory: [{ mallId: 0, stockLevel: 9 }] }
  const isOut = (couponId?: string) =>
    checkIsPointCashRewardInSelectedMallOutOfStock({ ...reward, couponId }, 12)
  expect([isOut('CC1'), isOut()]).toEqual([false, true])
})

test.each([
  { stockLevel: 50, text: 'Zarvo — Harbour Side' },
  { stockLevel: 49, text: 'Zarvo — Harbour Side (49 Left)' },
  { stockLevel: -1, text: 'Zarvo — Harbour Side (Out of Stock)' },
  { stockLevel: 0, unlimitedInventory: true, text: 'Zarvo — Harbour Side' },
])('a mall with $stockLevel is "$text"', ({ stockLevel, unlimitedInventory, text }) => {
  vipMallListService.setVipMallList([
    { mallId: 3, nameLang1: 'Zarvo — Harbour Side' } as MemberMall,
  ])
  const reward = { mallId: 3, unlimitedInventory, inventory: [{ mallId: 3, stockLevel }] }
  expect(getPointCashRewardMallStockDisplayText(reward, 3)).toBe(text)
})

test.each<{ reward: PointCashRewardRecord; offered: number[]; isSingle: boolean }>([
  { reward: { mallId: 0, enableInMall: { mallId: [] } }, offered: [1, 5, 8], isSingle: false },
  { reward: { mallId: 0, reserveInMall: { mallId: [8, 9] } }, offered: [1, 8, 9], isSingle: false },
  { reward: { mallId: 0, enableInMall: { mallId: [8] } }, offered: [1, 8], isSingle: true },
  { reward: { mallId: 8 }, offered: [], isSingle: true },
])('the mall picker of $reward offers $offered', ({ reward, offered, isSingle }) => {
  startEmptyDatabase()
  const malls = [5, 6, 8].map(id => ({ id, mall_name: { en: `Mall ${id}` } }))
  mallDBHelper.createMalls({ mall: malls }, [{ mallId: 5 }, { mallId: 8 }])
  expect(getPointCashRewardUtilMallPickerDisplayMallIdList(reward)).toEqual(offered)
  expect(checkIsPointCashRewardAvailableOnSignalMall(reward)).toBe(isSingle)
})
