import { getMallNameByMallId } from '@/core/database/mallName'
import { ALL_MALL, MASTER_LEVEL_MALL_ID } from '@/core/values/mallIds'
import {
  checkIsPointCashRewardAvailableOnAllMall,
  getPointCashRewardUtilMallPickerDisplayMallIdList,
} from '../pointCashRewardUtil/rewardMalls'
import { addStockNote } from '../pointCashRewardUtil/rewardStock'
import { rule } from '../pointCashRewardUtil/rule'
import { countStock, getIndividualMallGiftStockCount } from '../rewardUtil/catalogueStock'
import type { FlashDealObject } from './flashDeals'

/** A deal of several malls without their names offers no choice, like one of a single mall. */
export const isFlashDealAvailableOnSignalMall = rule(
  'isFlashDealAvailableOnSignalMall',
  true,
  ({ mallId, reserveInMall }: FlashDealObject) =>
    mallId !== MASTER_LEVEL_MALL_ID || (reserveInMall?.mallId.length ?? 1) === 1,
)

export const isFlashDealAvailableOnMultiMall = rule(
  'isFlashDealAvailableOnMultiMall',
  false,
  ({ mallId, reserveInMall }: FlashDealObject) =>
    mallId === MASTER_LEVEL_MALL_ID && (reserveInMall?.mallId.length ?? 0) > 1,
)

export const isFlashDealAvailableOnAllMall = rule(
  'isFlashDealAvailableOnAllMall',
  false,
  (deal: FlashDealObject) => checkIsPointCashRewardAvailableOnAllMall(deal) === true,
)

export function getFlashDealUtilMallPickerDisplayMallIdList(
  deal: FlashDealObject,
): readonly number[] {
  const mallIds = getPointCashRewardUtilMallPickerDisplayMallIdList(deal)
  return mallIds.length > 0 ? mallIds : [ALL_MALL]
}

type Stocked = Pick<FlashDealObject, 'inventory' | 'unlimitedInventory'>

export const getFlashDealTotalCurrentStock = rule(
  'getFlashDealTotalCurrentStock',
  0,
  ({ inventory }: Stocked) => (inventory ?? []).reduce((sum, stock) => sum + countStock(stock), 0),
)

export const getFlashDealCurrentStockByMallId = rule(
  'getFlashDealCurrentStockByMallId',
  0,
  (deal: Stocked, mallId: number) =>
    mallId === ALL_MALL
      ? getFlashDealTotalCurrentStock(deal)
      : getIndividualMallGiftStockCount(deal.inventory ?? [], mallId),
)

export const isFlashDealInSelectedMallOutOfStock = (deal: Stocked, mallId: number) =>
  !deal.unlimitedInventory && getFlashDealCurrentStockByMallId(deal, mallId) <= 0

export function getFlashDealMallStockDisplayText(deal: Stocked, mallId: number): string {
  const name = getMallNameByMallId(mallId)
  if (deal.unlimitedInventory) return name
  return addStockNote(name, getFlashDealCurrentStockByMallId(deal, mallId))
}
