import { getMallNameByMallId } from '@/core/database/mallName'
import { getMallIdFromAvailableIds } from '@/core/values/distances'
import { ALL_MALL, MASTER_LEVEL_MALL_ID } from '@/core/values/mallIds'
import type { MallStock } from '../pointCashRewardUtil/rewardRecord'
import { addStockNote } from '../pointCashRewardUtil/rewardStock'
import { INVENTORY_MODE_SUPER } from '../pointCashRewardUtil/rewardTypes'

// The rules of the older catalogue for stocks and malls are different from those in `pointCashRewardUtil`:
// for example, a negative number of reserved pieces adds to the stock here.

/** The number of malls that offer something; "ALL" for every mall. */
export type MallCount = number | 'ALL'

type Inventory = readonly MallStock[]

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

/** The mall for a redemption; 0 if the selected one does not offer the reward. */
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

/** The stock of the selected mall or, for all malls, of the given ones. */
export function getGiftStockCount(
  inventory: Inventory,
  mallIds: readonly number[],
  selectedMall: number,
): number {
  const counted = selectedMall === ALL_MALL ? mallIds : [selectedMall]
  return counted.reduce((sum, id) => sum + getIndividualMallGiftStockCount(inventory, id), 0)
}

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

/** The text of a mall in the older pages' mall picker. For an unlimited reward there is no number. */
export function getStockLabelForMallPicker(
  mallId: number,
  inventory: Inventory,
  isUnlimited?: boolean,
): string {
  const name = getMallNameByMallId(mallId)
  if (isUnlimited) return name
  return addStockNote(name, getIndividualMallGiftStockCount(inventory, mallId))
}

/** The stock may be negative, if more was reserved than available. */
export const isRewardOutOfStock = (stock: number, isUnlimited?: boolean) =>
  stock <= 0 && !isUnlimited
