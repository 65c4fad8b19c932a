import { localDatabase } from '@/core/database/localDatabase'
import { getBonusPoint } from '@/core/session/session'
import { generateUUID } from '@/core/values/formatting'
import { createPremiumEventObj } from '@/features/events/records/eventRecords'
import type { PremiumEventEntry } from '@/features/events/records/eventService'
import type { CatalogueEntry, RewardEntry } from '../catalogue/rewardsReplies'
import { getPointCashRewardTypeByPointCashRewardId } from '../pointCashRewardUtil/rewardKinds'
import { GIFT_REWARD } from '../pointCashRewardUtil/rewardTypes'
import { isECouponAvailableForAll, type MallCount } from './catalogueStock'

function countMalls(mallId: number, availableMallIds: readonly number[]): MallCount {
  if (mallId > 0) return 1
  return availableMallIds.length || 'ALL'
}

function createRewardObj(entry: RewardEntry) {
  const { inventory = [], redeemBonusPoints } = entry
  return {
    id: generateUUID(),
    rewardId: entry.rewardId,
    mallId: entry.mallId,
    title: entry.rewardName,
    image: entry.image || '',
    point: redeemBonusPoints ? getBonusPoint(redeemBonusPoints) : '',
    redeemBonusPointsWithCash: entry.redeemBonusPointsWithCash,
    validTill: entry.validTill,
    type: entry.type,
    categoryId: entry.rewardCategoryId,
    brandId: entry.brandId,
    availableMallIds: entry.reserveInMall?.mallId ?? [],
    inventory,
    totalCurrentStock: inventory,
    displayCategory: entry.displayCategory,
    isHotpick: entry.isHotpick,
    status: entry.status,
    unlimitedInventory: entry.unlimitedInventory,
    giftCategoryName: entry.rewardCategoryName,
    referencePrice: entry.referencePrice,
    redemptionMethod: entry.redemptionMethod,
    redeemType: entry.redeemType,
    totalInventory: entry.totalInventory,
    hasInventory: entry.hasInventory,
  }
}

function createGiftObj(entry: RewardEntry) {
  const reward = createRewardObj(entry)
  return {
    ...reward,
    isGift: true,
    rewardType: 'G' as const,
    desc: entry.giftDescription,
    tnc: entry.giftTnc,
    allowReserve: entry.allowReserve,
    extraData: entry.extraData,
    availableAtNumberOfMalls: countMalls(entry.mallId, reward.availableMallIds),
  }
}

function createCouponObj(entry: RewardEntry) {
  const reward = createRewardObj(entry)
  return {
    ...reward,
    rewardType: 'C' as const,
    desc: entry.couponDescription,
    tnc: entry.couponTnc,
    inventoryMode: entry.inventoryMode,
    stockLevel: entry.stockLevel,
    openingStockLevel: entry.openingStockLevel,
    availableAtNumberOfMalls: isECouponAvailableForAll(entry)
      ? 'ALL'
      : countMalls(entry.mallId, reward.availableMallIds),
  }
}

function createEventObj(entry: PremiumEventEntry) {
  const inLists = { isMallEvent: true, isHomeEvent: false, isMyMallsHomeEvent: false }
  return { id: generateUUID(), ...createPremiumEventObj(entry), ...inLists }
}

function createCatalogueObj(entry: CatalogueEntry) {
  if (!('rewardId' in entry)) return createEventObj(entry)
  const type = getPointCashRewardTypeByPointCashRewardId(entry.rewardId)
  return type === GIFT_REWARD ? createGiftObj(entry) : createCouponObj(entry)
}

export type CatalogueObject = ReturnType<typeof createCatalogueObj> & { isbookmark: boolean }

function hasBookmark(item: ReturnType<typeof createCatalogueObj>): boolean {
  const id = 'rewardId' in item ? item.rewardId : item.eventId
  return localDatabase.current().objectForPrimaryKey('Bookmark', String(id)) !== null
}

/** The rewards of the older catalogue in the form for lists and detail pages, in the same order. */
export function createRewardObjs(entries: readonly CatalogueEntry[]): CatalogueObject[] {
  return entries.map(entry => {
    const item = createCatalogueObj(entry)
    return { ...item, isbookmark: hasBookmark(item) }
  })
}
