import { getMallNameByMallId } from '@/core/database/mallName'
import { getMallIdFromAvailableIds } from '@/core/values/distances'
import { ALL_MALL, MASTER_LEVEL_MALL_ID } from '@/core/values/mallIds'
import type { MallStock } from '../pointCashRewardUtil/rewardRecord'
import { addStockNote } from '../pointCashRewardUtil/rewardStock'
import { INVENTORY_MODE_SUPER } from '../pointCashRewardUtil/rewardTypes'

// The older catalogue has rules of its own for stocks and malls. They are not those of
// `pointCashRewardUtil`: a reserve below 0, for one, adds to the stock here.

/** In how many malls there is something, "ALL" for every one of them. */
export type MallCount = number | 'ALL'

type Inventory = readonly MallStock[]

/** What says where a reward of the older catalogue is offered. */
type CatalogueReward = {
  mallId: number
  inventoryMode?: string
  availableMallIds: readonly number[]
  availableAtNumberOfMalls?: MallCount
}

export const isECouponAvailableForAll = ({
  mallId,
  inventoryMode,
}: Pick<CatalogueReward, 'mallId' | 'inventoryMode'>) =>
  mallId === MASTER_LEVEL_MALL_ID && inventoryMode === INVENTORY_MODE_SUPER

export const isMallPickerVisible = (count?: MallCount) => count !== 1 && count !== 'ALL'

/** The mall in which a redemption counts; 0 where the selected one does not have the reward. */
export function getRewardRedemptionMallId(reward: CatalogueReward, selectedMall: number): number {
  const { mallId, availableMallIds, availableAtNumberOfMalls } = reward
  if (isECouponAvailableForAll(reward)) return MASTER_LEVEL_MALL_ID
  if (!isMallPickerVisible(availableAtNumberOfMalls) || selectedMall === ALL_MALL) {
    return getMallIdFromAvailableIds(mallId, availableMallIds)
  }
  return availableMallIds.includes(selectedMall) ? selectedMall : MASTER_LEVEL_MALL_ID
}

export const countStock = ({ stockLevel, reservedStockLevel }: MallStock) =>
  stockLevel - (reservedStockLevel ?? 0)

export function getIndividualMallGiftStockCount(inventory: Inventory, mallId: number): number {
  const stock = inventory.find(one => one.mallId === mallId)
  return stock ? countStock(stock) : 0
}

/** The stock of the selected mall or, with all malls selected, of those given. */
export function getGiftStockCount(
  inventory: Inventory,
  mallIds: readonly number[],
  selectedMall: number,
): number {
  const counted = selectedMall === ALL_MALL ? mallIds : [selectedMall]
  return counted.reduce((sum, id) => sum + getIndividualMallGiftStockCount(inventory, id), 0)
}

/** The stock that the pages of a reward show. */
export function getGiftStockCountForAllMall(
  reward: CatalogueReward & { inventory: Inventory },
  selectedMall: number,
): number {
  const { availableMallIds, availableAtNumberOfMalls, inventory } = reward
  const mallIds = new Set(
    availableMallIds.length > 0
      ? availableMallIds
      : [getRewardRedemptionMallId(reward, selectedMall)],
  )
  if (availableAtNumberOfMalls === 'ALL') mallIds.add(MASTER_LEVEL_MALL_ID)
  const counted = isECouponAvailableForAll(reward) ? ALL_MALL : selectedMall
  return getGiftStockCount(inventory, [...mallIds], counted)
}

/** The mall as the mall picker of the older pages names it. Of an unlimited reward nothing is counted. */
export function getStockLabelForMallPicker(
  mallId: number,
  inventory: Inventory,
  isUnlimited?: boolean,
): string {
  const name = getMallNameByMallId(mallId)
  if (isUnlimited) return name
  return addStockNote(name, getIndividualMallGiftStockCount(inventory, mallId))
}

/** More may have been promised than there was. */
export const isRewardOutOfStock = (stock: number, isUnlimited?: boolean) =>
  stock <= 0 && !isUnlimited
