import { localDatabase } from '@/core/database/localDatabase'
import { getBonusPoint } from '@/core/session/session'
import { generateUUID } from '@/core/values/formatting'
import { createPremiumEventObj } from '@/features/events/records/eventRecords'
import type { PremiumEventEntry } from '@/features/events/records/eventService'
import { getPointCashRewardTypeByPointCashRewardId } from './pointCashRewardUtil'

type MallStock = { mallId: number; stockLevel: number; reservedStockLevel?: number }

/** A gift or an e-coupon of the older catalogue. Fields that pages show as they come are unread. */
export type RewardEntry = Readonly<Record<string, unknown>> & {
  /** Begins with "GG" for a gift, "CC" for an e-coupon. */
  rewardId: string
  mallId: number
  image?: string
  reserveInMall?: { mallId?: number[] } | null
  /** "M" for an e-coupon of single malls, "S" for one of all malls. */
  inventoryMode?: string
  inventory?: MallStock[] | null
  redeemBonusPoints?: { memberLevelId: number; redeemBonusPointsBalance: number }[] | null
}

/** The older catalogue lists events among the rewards. */
export type CatalogueEntry = RewardEntry | PremiumEventEntry

/** In how many malls there is something, "ALL" for every one of them. */
type MallCount = number | 'ALL'

function countMalls(mallId: number, availableMallIds: readonly number[]): MallCount {
  if (mallId > 0) return 1
  return availableMallIds.length || 'ALL'
}

function countCouponMalls(entry: RewardEntry, mallIds: readonly number[]): MallCount | undefined {
  const { mallId, inventoryMode } = entry
  if (inventoryMode === 'S' && mallId === 0) return 'ALL'
  // A coupon of one mall that lists malls all the same says nothing that could be counted.
  const isCountable = inventoryMode === 'M' && (mallId === 0 || mallIds.length === 0)
  return isCountable ? countMalls(mallId, mallIds) : undefined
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
    availableMallIds: entry.reserveInMall?.mallId ?? [],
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
  const availableAtNumberOfMalls = countCouponMalls(entry, reward.availableMallIds)
  return {
    ...reward,
    rewardType: 'C' as const,
    desc: entry.couponDescription,
    tnc: entry.couponTnc,
    inventoryMode: entry.inventoryMode,
    stockLevel: entry.stockLevel,
    openingStockLevel: entry.openingStockLevel,
    ...(availableAtNumberOfMalls !== undefined && { availableAtNumberOfMalls }),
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
