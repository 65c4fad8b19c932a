import { ALL_MALL } from '@/core/values/mallIds'
import { isOfferedInMall } from '../pointCashRewardUtil/rewardMalls'
import type {
  CashPrice,
  MallStock,
  Offered,
  PointCashRewardRecord,
} from '../pointCashRewardUtil/rewardRecord'
import {
  E_COUPON_REWARD,
  FLASH_DEAL,
  GIFT_REWARD,
  REDEEM_ACTION_REDEEM,
  REDEEM_ACTION_RESERVE,
  type RewardType,
} from '../pointCashRewardUtil/rewardTypes'
import { listRule, rule } from '../pointCashRewardUtil/rule'

type DealRecords = readonly PointCashRewardRecord[]

export type FlashDealObject = Pick<Offered, 'mallId' | 'reserveInMall'> & {
  flashDealId?: string
  flashDealName?: string
  rewardType?: RewardType
  image?: string
  originalPrice?: number
  finalPrice?: number
  discountRate?: number
  redeemWithCash?: CashPrice | null
  unlimitedInventory?: boolean
  inventory?: readonly MallStock[] | null
}

export const groupFlashDealResponseIntoSingleList = rule(
  'groupFlashDealResponseIntoSingleList',
  [],
  ({
    giftList,
    couponList,
  }: Partial<Record<'giftList' | 'couponList', DealRecords | null>>): DealRecords => [
    ...(giftList ?? []),
    ...(couponList ?? []),
  ],
)

export const checkIsGiftFlashDeal = ({ giftId }: PointCashRewardRecord) => Boolean(giftId)
export const checkIsCouponFlashDeal = ({ couponId }: PointCashRewardRecord) => Boolean(couponId)
export const checkIsFlashDeal = ({ type }: PointCashRewardRecord) => type === FLASH_DEAL
export const checkIsHaveEndDate = ({ endDate }: PointCashRewardRecord) => Boolean(endDate)
export const getRepresentFlashDealId = ({ couponId, giftId }: PointCashRewardRecord) =>
  couponId || giftId || undefined

function identify(deal: PointCashRewardRecord) {
  if (checkIsCouponFlashDeal(deal)) {
    const { couponId: flashDealId, couponName: flashDealName, enableInMall: reserveInMall } = deal
    return { flashDealId, flashDealName, reserveInMall, rewardType: E_COUPON_REWARD } as const
  }
  if (!checkIsGiftFlashDeal(deal)) return {}
  const { giftId: flashDealId, giftName: flashDealName, reserveInMall } = deal
  return { flashDealId, flashDealName, reserveInMall, rewardType: GIFT_REWARD } as const
}

export function convertItemToFlashDeal(deal: PointCashRewardRecord): FlashDealObject {
  const { image, redeemWithCash, mallId, unlimitedInventory, inventory } = deal
  return {
    image,
    originalPrice: redeemWithCash?.originalAmount,
    finalPrice: redeemWithCash?.redeemAmount,
    discountRate: redeemWithCash?.discountRate,
    redeemWithCash,
    mallId,
    unlimitedInventory,
    inventory,
    ...identify(deal),
  }
}

export function getRedeemActionByFlashDealType(type?: RewardType) {
  if (type === E_COUPON_REWARD) return REDEEM_ACTION_REDEEM
  return type === GIFT_REWARD ? REDEEM_ACTION_RESERVE : null
}

/** Unlike in the lists of rewards, the mall 0 does not stand for all malls. */
export const filterFlashDealListBySelectedMallId = listRule(
  'filterFlashDealListBySelectedMallId',
  (deals: DealRecords, mallId: number) =>
    mallId === ALL_MALL ? deals : deals.filter(deal => isOfferedInMall(deal, mallId)),
)

export const filterFlashDealListByBookmarkedFlashDealListAndSelectedMallId = rule(
  'filterFlashDealListByBookmarkedFlashDealListAndSelectedMallId',
  [],
  (deals: DealRecords, bookmarks: readonly { objectId: string }[], mallId: number): DealRecords => {
    const ids = new Set<string | undefined>(bookmarks.map(({ objectId }) => objectId))
    const bookmarked = deals.filter(deal => ids.has(getRepresentFlashDealId(deal)))
    return filterFlashDealListBySelectedMallId(bookmarked, mallId)
  },
)
