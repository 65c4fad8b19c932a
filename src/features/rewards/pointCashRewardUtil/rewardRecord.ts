import {
  flag,
  id,
  list,
  number,
  only,
  optional,
  or,
  type Reader,
  shape,
  storedList,
  text,
  type ValueOf,
} from '@/core/requests/readers'
import { MASTER_LEVEL_MALL_ID } from '@/core/values/mallIds'
import { eventSession } from '@/features/events/eventHelpers'
import { hasKindAndId } from './rewardKinds'
import type { RewardType } from './rewardTypes'

/** What identifies a reward, in whatever form it comes. */
export const identityFields = {
  /** Where it is missing, the ids tell the kind. */
  rewardType: optional(text as Reader<RewardType>),
  /** The id under its older name. */
  rewardId: optional(id),
  giftId: optional(text),
  couponId: optional(text),
  eventId: optional(id),
  giftCategoryId: optional(id),
  couponCategoryId: optional(id),
}
export type RewardIdentity = Pick<PointCashRewardRecord, keyof typeof identityFields>

/**
 * The malls that something is for. An empty list stands for all that take part, which one that makes no
 * sense does not.
 */
const mallIds = optional(shape({ mallId: storedList(number) }))

/** Where something is offered: in one mall or, with the id 0, in those that it lists. */
export const offerFields = {
  mallId: or(number, MASTER_LEVEL_MALL_ID),
  /** Where a gift is reserved and collected. */
  reserveInMall: mallIds,
  /** Where an e-coupon or an event counts. */
  enableInMall: mallIds,
}
export type Offered = Pick<PointCashRewardRecord, keyof typeof offerFields>

export const mallStock = shape({
  /** Shops' rewards may lack it. Their stock counts all the same. */
  mallId: optional(number),
  stockLevel: number,
  reservedStockLevel: optional(number),
})
export type MallStock = ValueOf<typeof mallStock>

/** One of the ways to pay with points and money. Replies name its points in one way or the other. */
export const priceTier = shape({
  /** "1", "2", … */
  tier: text,
  bonusPoints: optional(number),
  bonus_point: optional(number),
  /** In Hong Kong dollars. */
  amount: optional(number),
})
export type PriceTier = ValueOf<typeof priceTier>

/** The price in points. */
export const pointsEntry = shape({
  memberLevelId: optional(number),
  redeemBonusPointsBalance: optional(number),
  bonus_point: optional(number),
})

/** The price of a flash deal in Hong Kong dollars. */
export const cashPrice = shape({
  originalAmount: or(number, 0),
  redeemAmount: number,
  discountRate: or(number, 0),
})
export type CashPrice = ValueOf<typeof cashPrice>

/** Texts in English, Traditional and Simplified Chinese; a record need not have them all. */
const numberedTexts = <Name extends string>(name: Name) =>
  Object.fromEntries([1, 2, 3].map(number => [`${name}Lang${number}`, optional(text)])) as Record<
    `${Name}Lang${1 | 2 | 3}`,
    Reader<string | undefined>
  >

/**
 * A reward as the member service describes it: gifts, e-coupons and events fill the fields of their
 * kind. Ask the rules beside this file for prices, stocks and malls, which are not what they seem.
 */
const anyReward = shape({
  ...identityFields,
  ...offerFields,
  ...numberedTexts('name'),
  ...numberedTexts('giftName'),
  ...numberedTexts('couponName'),
  ...numberedTexts('eventName'),
  ...numberedTexts('rewardCategoryName'),
  ...numberedTexts('brandName'),

  /** How it is paid: points "B", points and money "N", money "H". */
  type: optional(text),
  /** The same, and counts before it. */
  redeemType: optional(text),

  // In the language of the request
  rewardName: optional(text),
  giftName: optional(text),
  couponName: optional(text),
  eventName: optional(text),
  giftCategoryName: optional(text),
  couponCategoryName: optional(text),
  /** HTML, like the terms after it. */
  description: optional(text),
  tnc: optional(text),
  image: optional(text),

  brandId: optional(id),
  rewardBrandId: optional(id),
  rewardBrandName: optional(text),
  rewardBrandCategoryName: optional(text),
  rewardBrandThumbnailUrl: optional(text),

  redeemBonusPoints: optional(list(pointsEntry)),
  redeemBonusPointsWithCash: optional(list(priceTier)),
  redeemWithCash: optional(cashPrice),
  /** What an event costs for each person. */
  bonusPointRequired: optional(number),
  /** How many persons can enrol together. */
  maxQtyTicket: optional(number),

  inventory: optional(list(mallStock)),
  /** Counts only without a list of stocks. */
  totalInventory: optional(number),
  unlimitedInventory: optional(flag),
  inventoryMode: optional(text),
  /** An event still has places. */
  hasQuota: optional(flag),

  startDate: optional(text),
  endDate: optional(text),
  eventEnrollStartDate: optional(text),
  eventEnrollEndDate: optional(text),
  eventSessionList: optional(list(eventSession)),

  hotpick: optional(flag),
  isHotpick: optional(flag),
  selectedMemberReward: optional(flag),
  harluneReward: optional(flag),
  /** "R" for a hotel room, which has to be booked. */
  extraFunction: optional(text),
})
export type PointCashRewardRecord = ValueOf<typeof anyReward>

/** For replies. What has neither a kind nor an id has no card either, and would leave a hole in a list. */
export const rewardRecord = only(anyReward, hasKindAndId)
