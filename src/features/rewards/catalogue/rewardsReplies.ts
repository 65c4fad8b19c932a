import {
  anything,
  choose,
  flag,
  id,
  list,
  listOrNone,
  number,
  only,
  optional,
  or,
  shape,
  storedList,
  text,
  type ValueOf,
  wholeNumber,
} from '@/core/requests/readers'
import { premiumEvent, type PremiumEventEntry } from '@/features/events/records/eventService'
import { getPointCashRewardTypeByPointCashRewardId as getType } from '../pointCashRewardUtil/rewardKinds'
import {
  identityFields,
  mallStock,
  offerFields,
  priceTier,
} from '../pointCashRewardUtil/rewardRecord'
import { EVENT_REWARD } from '../pointCashRewardUtil/rewardTypes'

// What is asked of the older catalogue, and what it and the histories of redemptions answer.

export type RewardSortType =
  'rewards_date' | 'rewards_end_date' | 'points_low_to_high' | 'points_high_to_low'

type CategoryId = ValueOf<typeof id>

export type RewardListParams = {
  rewardsType: 'all'
  sortType: RewardSortType
  startNum: number
  /** The last one is part of the list. */
  endNum: number
  minPoint: number
  /** 100000 stands for no bound. */
  maxPoint?: number
  giftCat: readonly CategoryId[]
  ecouponCat: readonly CategoryId[]
  /** Leaves the recommended ones, or the others. */
  isHotpick?: boolean | null
}

const levelPrice = shape({ memberLevelId: number, redeemBonusPointsBalance: number })

const rewardEntry = shape({
  ...offerFields,
  /** Begins with "GG" for a gift, "CC" for an e-coupon. */
  rewardId: text,
  rewardName: optional(text),
  image: optional(text),
  giftDescription: optional(text),
  giftTnc: optional(text),
  couponDescription: optional(text),
  couponTnc: optional(text),
  rewardCategoryId: optional(id),
  rewardCategoryName: optional(text),
  brandId: optional(id),
  type: optional(text),
  redeemType: optional(text),
  redeemBonusPoints: optional(storedList(levelPrice)),
  redeemBonusPointsWithCash: optional(list(priceTier)),
  inventory: optional(list(mallStock)),
  totalInventory: optional(number),
  unlimitedInventory: optional(flag),
  /** "M" for an e-coupon of single malls, "S" for one of all malls. */
  inventoryMode: optional(text),
  /** "YYYY-MM-DD" */
  validTill: optional(text),
  isHotpick: optional(flag),

  // Pages are handed these as they come.
  allowReserve: anything,
  displayCategory: anything,
  extraData: anything,
  hasInventory: anything,
  openingStockLevel: anything,
  redemptionMethod: anything,
  referencePrice: anything,
  status: anything,
  stockLevel: anything,
})
/** A gift or an e-coupon of the older catalogue. */
export type RewardEntry = ValueOf<typeof rewardEntry>

/** The older catalogue lists events among the rewards. */
export type CatalogueEntry = RewardEntry | PremiumEventEntry
const catalogueEntry = choose<CatalogueEntry>(entry => {
  const { rewardId } = (entry ?? {}) as Partial<RewardEntry>
  return getType(String(rewardId)) === EVENT_REWARD ? premiumEvent : rewardEntry
})

const availableCategory = shape({ rewardCategoryId: id, rewardCategoryName: text })
export type AvailableCategory = ValueOf<typeof availableCategory>

/** A refusal brings no rewards, which is not to say that there are none. */
const isAnswer = ({ status, rewardList }: { status?: string; rewardList: unknown[] }) =>
  status === 'S000' || rewardList.length > 0

export const cataloguePage = only(
  shape({
    status: optional(text),
    start_num: optional(number),
    totalpages: or(number, 0),
    rewardList: listOrNone(catalogueEntry),
    availableRewardCategory: or(list(availableCategory), []),
  }),
  isAnswer,
)
export type CatalogueReply = ValueOf<typeof cataloguePage>

/** Of each bookmark, null where its reward can't be read: it is there all the same. */
export const bookmarkedPage = only(
  shape({
    status: optional(text),
    rewardList: listOrNone(or<CatalogueEntry | null>(catalogueEntry, null)),
  }),
  isAnswer,
)

const featureCategory = shape({
  featureCategoryId: id,
  featureCategoryNameEn: or(text, ''),
  featureCategoryNameTch: or(text, ''),
  featureCategoryNameSch: or(text, ''),
  featureCategoryImage: or(text, ''),
  /** The membership scheme whose members alone see it. */
  featureCategoryMembership: optional(id),
  featureCategoryDisplayToMembership: optional(flag),
  /** Further categories of rewards that belong to it. */
  featureSiteCategoryIdList: optional(list(id)),
  /** The one that reports name for it. */
  reward: optional(shape({ ...identityFields, name: optional(text) })),
})
/** A group of rewards that the home page and the catalogue feature. */
export type FeatureCategory = ValueOf<typeof featureCategory>
export const featureCategories = shape({ featureCategoryList: list(featureCategory) })

export type GiftReservation = {
  mallId: number
  /** Of a gift or of an e-coupon. */
  id: string
  isGift: boolean
  qty: number
  password: string
}

/** Kept on the phone with all that it holds. All dates are "YYYY-MM-DD HH:mm:ss" texts. */
const redemption = {
  mallId: or(wholeNumber, 0),
  itemName: optional(text),
  itemImage: optional(text),
  itemTnc: optional(text),
  redeemedBonusPoints: optional(wholeNumber),
  redeemDatetime: optional(text),
  cancelDatetime: optional(text),
  status: or(text, ''),
}

const giftRedemption = shape({
  ...redemption,
  giftId: text,
  giftRedemptionTransactionId: text,
  reserveDatetime: optional(text),
  reserveExpiryDate: optional(text),
})
export type GiftRedemption = ValueOf<typeof giftRedemption>
export const giftHistory = shape({ giftRedemptionTransactionList: storedList(giftRedemption) })
export type GiftHistory = ValueOf<typeof giftHistory>

const couponRedemption = shape({
  ...redemption,
  couponId: text,
  couponRedemptionTransactionId: text,
  refCode: optional(text),
  couponCode: optional(text),
  usedDatetime: optional(text),
  expiryDate: optional(text),
})
export type CouponRedemption = ValueOf<typeof couponRedemption>
export const couponHistory = shape({
  couponRedemptionTransactionList: storedList(couponRedemption),
})
export type CouponHistory = ValueOf<typeof couponHistory>

const couponUse = shape({
  couponCode: optional(text),
  refCode: optional(text),
  couponRedemptionTransactionId: optional(text),
  usedDate: optional(text),
  redeemDatetime: optional(text),
  usedShopLogo: optional(text),
  usedMallName: optional(text),
  itemName: optional(text),
})
/** What a shop's answer says about the e-coupon that it has taken. */
export type UsedCoupon = ValueOf<typeof couponUse>
/** The coupon is gone, whatever the answer holds. */
export const usedCoupon = or<UsedCoupon>(couponUse, {})

/** The content of a QR code that a shop can read once. */
export const codeToken = shape({ token: optional(text) })

/** What has become of such a code. A shop may have taken points for it: nothing in it is required. */
export const codeState = shape({
  /** One of `pointDollarStatus`. */
  status: optional(text),
  /** Of a payment, or else of a coupon. */
  transactionId: optional(text),
  couponRedemptionTransactionId: optional(text),
  redeemedDate: optional(text),
  shopNameEng: optional(text),
  shopNameTch: optional(text),
  shopNameSch: optional(text),
  mallNameEng: optional(text),
  mallNameTch: optional(text),
  mallNameSch: optional(text),
})
export type CodeState = ValueOf<typeof codeState>
