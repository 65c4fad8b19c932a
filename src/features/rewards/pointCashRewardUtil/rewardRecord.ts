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

/** The fields that identify a reward, in all its forms. */
export const identityFields = {
  /** If it is missing, the type follows from the ids. */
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

/** An empty list stands for all malls of the programme, but an invalid list does not. */
const mallIds = optional(shape({ mallId: storedList(number) }))

/** The malls that offer something: a single one or, with the id 0, the listed ones. */
export const offerFields = {
  mallId: or(number, MASTER_LEVEL_MALL_ID),
  /** The malls where a gift is reserved and collected. */
  reserveInMall: mallIds,
  /** The malls where an e-coupon or an event is valid. */
  enableInMall: mallIds,
}
export type Offered = Pick<PointCashRewardRecord, keyof typeof offerFields>

export const mallStock = shape({
  /** May be missing for rewards of shops, whose stock counts all the same. */
  mallId: optional(number),
  stockLevel: number,
  reservedStockLevel: optional(number),
})
export type MallStock = ValueOf<typeof mallStock>

/** One of the prices in points and money. The replies have two names for its points. */
export const priceTier = shape({
  /** "1", "2", … */
  tier: text,
  bonusPoints: optional(number),
  bonus_point: optional(number),
  /** In Hong Kong dollars. */
  amount: optional(number),
})
export type PriceTier = ValueOf<typeof priceTier>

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

/** Texts in English, Traditional and Simplified Chinese, some of which may be missing. */
const numberedTexts = <Name extends string>(name: Name) =>
  Object.fromEntries([1, 2, 3].map(number => [`${name}Lang${number}`, optional(text)])) as Record<
    `${Name}Lang${1 | 2 | 3}`,
    Reader<string | undefined>
  >

/** Prices, stocks and malls have many exceptions: use the functions beside this file to read them. */
const anyReward = shape({
  ...identityFields,
  ...offerFields,
  ...numberedTexts('name'),
  ...numberedTexts('giftName'),
  ...numberedTexts('couponName'),
  ...numberedTexts('eventName'),
  ...numberedTexts('rewardCategoryName'),
  ...numberedTexts('brandName'),

  /** How it is paid: "B" for points, "N" for points and money, "H" for money. */
  type: optional(text),
  /** The same; it has priority over `type`. */
  redeemType: optional(text),

  // In the language of the request
  rewardName: optional(text),
  giftName: optional(text),
  couponName: optional(text),
  eventName: optional(text),
  giftCategoryName: optional(text),
  couponCategoryName: optional(text),
  /** HTML, like the terms below. */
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
  /** The price of an event for each person. */
  bonusPointRequired: optional(number),
  /** The highest number of persons for one enrolment. */
  maxQtyTicket: optional(number),

  inventory: optional(list(mallStock)),
  /** Only used if there is no list of stocks. */
  totalInventory: optional(number),
  unlimitedInventory: optional(flag),
  inventoryMode: optional(text),
  /** Whether an event has free places. */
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

/** For replies. Without a type and an id a reward can't be shown, and would leave a gap in a list. */
export const rewardRecord = only(anyReward, hasKindAndId)
