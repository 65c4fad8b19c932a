import type { FileNumber } from '@/core/values/fileValues'
import type { EventSession } from '@/features/events/eventHelpers'
import type { RewardType } from './rewardTypes'

/** What identifies a reward, in whatever form it comes. */
export type RewardIdentity = {
  rewardType?: RewardType
  /** The id under its older name. */
  rewardId?: string | number
  giftId?: string
  couponId?: string
  eventId?: string | number
  giftCategoryId?: string | number
  couponCategoryId?: string | number
}

/** The malls that something is for. An empty list stands for all that take part. */
type MallIds = { mallId: readonly number[] }

/** Where something is offered: in one mall or, with the id 0, in those that it lists. */
export type Offered = {
  mallId: number
  /** Where a gift is reserved and collected. */
  reserveInMall?: MallIds | null
  /** Where an e-coupon or an event counts. */
  enableInMall?: MallIds | null
}

export type MallStock = { mallId: number; stockLevel: number; reservedStockLevel?: number | null }

/** The price in points. */
type PointsEntry = {
  memberLevelId?: number
  redeemBonusPointsBalance?: number
  bonus_point?: number
}

/** One of the ways to pay with points and money. Replies name its points in one way or the other. */
export type PriceTier = {
  /** "1", "2", … */
  tier: string
  bonusPoints?: FileNumber
  bonus_point?: FileNumber
  /** In Hong Kong dollars. */
  amount?: FileNumber
}

/** The price of a flash deal in Hong Kong dollars. */
export type CashPrice = { originalAmount: number; redeemAmount: number; discountRate: number }

/** Texts in English, Traditional and Simplified Chinese; a record need not have them all. */
type NumberedTexts<Name extends string> = {
  readonly [Field in `${Name}Lang${1 | 2 | 3}`]?: string | null
}

/**
 * A reward as the member service describes it: gifts, e-coupons and events fill the fields of their
 * kind. Ask the rules beside this file for prices, stocks and malls, which are not what they seem.
 */
export type PointCashRewardRecord = RewardIdentity &
  Offered &
  NumberedTexts<'name' | 'giftName' | 'couponName' | 'eventName'> &
  NumberedTexts<'rewardCategoryName' | 'brandName'> & {
    /** How it is paid: points "B", points and money "N", money "H". */
    type?: string
    /** The same, and counts before it. */
    redeemType?: string
    status?: string

    // In the language of the request
    rewardName?: string
    giftName?: string
    couponName?: string
    eventName?: string
    giftCategoryName?: string
    couponCategoryName?: string
    /** HTML, like the terms after it. */
    description?: string
    tnc?: string
    image?: string

    brandId?: string | number | null
    rewardBrandId?: string | number
    rewardBrandName?: string
    rewardBrandCategoryName?: string
    rewardBrandThumbnailUrl?: string

    redeemBonusPoints?: readonly PointsEntry[] | null
    redeemBonusPointsWithCash?: readonly PriceTier[] | null
    redeemWithCash?: CashPrice | null
    /** What an event costs for each person. */
    bonusPointRequired?: number | null
    /** How many persons can enrol together. */
    maxQtyTicket?: number | null

    inventory?: readonly MallStock[] | null
    /** Counts only without a list of stocks. */
    totalInventory?: number | null
    unlimitedInventory?: boolean
    inventoryMode?: string
    /** An event still has places. */
    hasQuota?: boolean

    startDate?: string | null
    endDate?: string | null
    eventEnrollStartDate?: string | null
    eventEnrollEndDate?: string | null
    eventSessionList?: readonly EventSession[] | null

    hotpick?: boolean
    isHotpick?: boolean
    selectedMemberReward?: boolean
    harluneReward?: boolean
    /** "R" for a hotel room, which has to be booked. */
    extraFunction?: string
  }
