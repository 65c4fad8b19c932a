import { localDatabase } from '@/core/database/localDatabase'
import { getBonusPoint } from '@/core/session/session'
import { generateUUID } from '@/core/values/formatting'
import { createPremiumEventObj } from '@/features/events/records/eventRecords'
import type { PremiumEventEntry } from '@/features/events/records/eventService'
import { getPointCashRewardTypeByPointCashRewardId } from '../pointCashRewardUtil/rewardKinds'
import type { PointCashRewardRecord } from '../pointCashRewardUtil/rewardRecord'
import { isECouponAvailableForAll, type MallCount } from './catalogueStock'

/** A gift or an e-coupon of the older catalogue. Fields that pages show as they come are unread. */
export type RewardEntry = Readonly<Record<string, unknown>> &
  Pick<
    PointCashRewardRecord,
    | 'mallId'
    | 'image'
    | 'reserveInMall'
    | 'inventory'
    | 'totalInventory'
    | 'unlimitedInventory'
    | 'redeemBonusPointsWithCash'
    | 'type'
    | 'redeemType'
    | 'isHotpick'
    | 'status'
  > & {
    /** Begins with "GG" for a gift, "CC" for an e-coupon. */
    rewardId: string
    rewardName?: string
    giftDescription?: string
    giftTnc?: string
    couponDescription?: string
    couponTnc?: string
    rewardCategoryId?: number | string
    rewardCategoryName?: string
    redeemBonusPoints?: { memberLevelId: number; redeemBonusPointsBalance: number }[] | null
    /** "M" for an e-coupon of single malls, "S" for one of all malls. */
    inventoryMode?: string
    /** "YYYY-MM-DD" */
    validTill?: string
  }

/** The older catalogue lists events among the rewards. */
export type CatalogueEntry = RewardEntry | PremiumEventEntry

function countMalls(mallId: number, availableMallIds: readonly number[]): MallCount {
  if (mallId > 0) return 1
  return availableMallIds.length || 'ALL'
}

/** What gifts and e-coupons have in common. */
function createRewardObj(entry: RewardEntry) {
  const { inventory, redeemBonusPoints } = entry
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
    availableMallIds: [...(entry.reserveInMall?.mallId ?? [])],
    inventory: [...(inventory ?? [])],
    totalCurrentStock: [...(inventory ?? [])],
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
  const id = 'rewardId' in entry ? String(entry.rewardId) : ''
  const type = getPointCashRewardTypeByPointCashRewardId(id)
  if (type === 'G') return createGiftObj(entry as RewardEntry)
  return type === 'C'
    ? createCouponObj(entry as RewardEntry)
    : createEventObj(entry as PremiumEventEntry)
}

export type CatalogueObject = ReturnType<typeof createCatalogueObj> & { isbookmark: boolean }

function hasBookmark(item: ReturnType<typeof createCatalogueObj>): boolean {
  const id = 'rewardId' in item ? item.rewardId : item.eventId
  return localDatabase.current().objectForPrimaryKey('Bookmark', String(id)) !== null
}

/** The rewards of the older catalogue as lists and detail pages take them, in the same order. */
export function createRewardObjs(entries: readonly CatalogueEntry[]): CatalogueObject[] {
  return entries.map(entry => {
    const item = createCatalogueObj(entry)
    return { ...item, isbookmark: hasBookmark(item) }
  })
}
