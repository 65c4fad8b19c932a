import type { RewardIdentity } from '@/features/rewards/pointCashRewardUtil/rewardRecord'
import type { CatalogueEntry } from '@/features/rewards/rewardUtil/createRewardObjs'

/** What is asked of the older catalogue, and what it and the histories of redemptions answer. */

export type RewardSortType =
  'rewards_date' | 'rewards_end_date' | 'points_low_to_high' | 'points_high_to_low'

type CategoryId = number | string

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

export type AvailableCategory = { rewardCategoryId: CategoryId; rewardCategoryName: string }

export type CatalogueReply = {
  status?: string
  start_num?: number
  totalpages?: number
  rewardList?: CatalogueEntry[] | null
  availableRewardCategory?: AvailableCategory[] | null
}

/** A group of rewards that the home page and the catalogue feature. */
export type FeatureCategory = {
  featureCategoryId: CategoryId
  featureCategoryNameEn: string
  featureCategoryNameTch: string
  featureCategoryNameSch: string
  featureCategoryImage: string
  /** The membership scheme whose members alone see it. */
  featureCategoryMembership?: number | string | null
  featureCategoryDisplayToMembership?: boolean
  /** Further categories of rewards that belong to it. */
  featureSiteCategoryIdList?: readonly CategoryId[] | null
  /** The one that reports name for it. */
  reward?: (RewardIdentity & { name?: string }) | null
}

export type CategoryReply = { featureCategoryList?: FeatureCategory[] }

export type GiftReservation = {
  mallId: number
  /** Of a gift or of an e-coupon. */
  id: string
  isGift: boolean
  qty: number
  password: string
}

/** All dates are "YYYY-MM-DD HH:mm:ss" texts. */
type Redemption = {
  mallId: number
  itemName?: string | null
  itemImage?: string | null
  itemTnc?: string | null
  redeemedBonusPoints?: number | null
  redeemDatetime?: string | null
  cancelDatetime?: string | null
  status: string
}

export type GiftRedemption = Redemption & {
  giftId: string
  giftRedemptionTransactionId: string
  reserveDatetime?: string | null
  reserveExpiryDate?: string | null
}

export type CouponRedemption = Redemption & {
  couponId: string
  couponRedemptionTransactionId: string
  refCode?: string | null
  couponCode?: string | null
  usedDatetime?: string | null
  expiryDate?: string | null
}

/** The lists may be missing. */
export type GiftHistory = { giftRedemptionTransactionList?: GiftRedemption[] }
export type CouponHistory = { couponRedemptionTransactionList?: CouponRedemption[] }

export type UsedCoupon = {
  redeemDatetime: string
  usedShopLogo: string
  usedMallName: string
  itemName: string
  refCode: string
  couponCode: string
}

export type CouponState = {
  status: 'Redeemed' | 'Expired' | 'Pending'
  couponRedemptionTransactionId: string
  redeemedDate?: string
  shopNameEng?: string
  shopNameTch?: string
  shopNameSch?: string
  mallNameEng?: string
  mallNameTch?: string
  mallNameSch?: string
}
