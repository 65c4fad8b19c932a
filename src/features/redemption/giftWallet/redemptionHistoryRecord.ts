import {
  id,
  listOrNone,
  number,
  optional,
  or,
  shape,
  text,
  type ValueOf,
} from '@/core/requests/readers'

/** The member service's letters for the status of a redeemed reward. */
export const redemptionStatus = {
  /** A gift that can be collected. */
  REDEMPTION_STATUS_RESERVED: 'P',
  /** A gift that was collected, or an e-coupon that can be used. */
  REDEMPTION_STATUS_REDEEMED: 'R',
  /** Only for e-coupons. */
  REDEMPTION_STATUS_USED: 'U',
  REDEMPTION_STATUS_CANCELLED: 'C',
  /** Only for e-coupons. */
  REDEMPTION_STATUS_EXPIRED: 'E',
  /** A gift that was not collected in time. */
  REDEMPTION_STATUS_AUTO_REFUND: 'F',
} as const

/** Dates are in local time, as `YYYY-MM-DD HH:mm:ss`. Only the id is required: it proves the redemption. */
const redemption = shape({
  rewardRedemptionTransactionId: id,
  rewardId: or(text, ''),
  /** "G" for gifts, "C" for e-coupons; there may be others. */
  rewardType: or(text, ''),
  /** One of `redemptionStatus`. */
  status: or(text, ''),
  itemName: or(text, ''),
  itemImage: optional(text),
  /** HTML */
  itemTnc: optional(text),
  /** 0 if it is valid in several malls. */
  mallId: or(number, 0),
  redeemedBonusPoints: or(number, 0),
  /** In Hong Kong dollars. */
  redeemedAmount: or(number, 0),
  /** Only for gifts. */
  reserveDatetime: optional(text),
  redeemDatetime: optional(text),
  /** Only for gifts. */
  reserveExpiryDate: optional(text),
  reserveExpiryDateForDisplay: optional(text),
  /** Only for e-coupons. */
  expiryDate: optional(text),
  expiryDateForDisplay: optional(text),
  usedDatetime: optional(text),
  couponCode: optional(text),
  refCode: optional(text),
  couponRedemptionTransactionId: optional(text),
})
export type RedemptionHistoryRecord = ValueOf<typeof redemption>

/** The service may leave out empty lists. */
export const redemptionLists = shape({
  giftRedemptionTransactionList: listOrNone(redemption),
  couponRedemptionTransactionList: listOrNone(redemption),
  eGiftCertificateRedemptionTransactionList: listOrNone(redemption),
  usedOrExpiredRedemptionTransactionList: listOrNone(redemption),
})
export type RedemptionHistoryLists = ValueOf<typeof redemptionLists>
