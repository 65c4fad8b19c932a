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

/** The letters by which the member service tells what has become of a reward. */
export const redemptionStatus = {
  /** A gift that waits to be collected. */
  REDEMPTION_STATUS_RESERVED: 'P',
  /** A gift that was collected, or an e-coupon that is ready to be used. */
  REDEMPTION_STATUS_REDEEMED: 'R',
  /** An e-coupon. */
  REDEMPTION_STATUS_USED: 'U',
  REDEMPTION_STATUS_CANCELLED: 'C',
  /** An e-coupon. */
  REDEMPTION_STATUS_EXPIRED: 'E',
  /** A gift that nobody collected in time. */
  REDEMPTION_STATUS_AUTO_REFUND: 'F',
} as const

/**
 * A reward that the member has redeemed. Dates are local, as `YYYY-MM-DD HH:mm:ss`. Its id alone tells
 * whether the service has taken what a redemption costs.
 */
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
  /** 0 where several malls take it. */
  mallId: or(number, 0),
  redeemedBonusPoints: or(number, 0),
  /** In Hong Kong dollars. */
  redeemedAmount: or(number, 0),
  /** Of gifts. */
  reserveDatetime: optional(text),
  redeemDatetime: optional(text),
  /** Of gifts. */
  reserveExpiryDate: optional(text),
  reserveExpiryDateForDisplay: optional(text),
  /** Of e-coupons. */
  expiryDate: optional(text),
  expiryDateForDisplay: optional(text),
  usedDatetime: optional(text),
  couponCode: optional(text),
  refCode: optional(text),
  couponRedemptionTransactionId: optional(text),
})
export type RedemptionHistoryRecord = ValueOf<typeof redemption>

/** A list may be missing where it would be empty. */
export const redemptionLists = shape({
  giftRedemptionTransactionList: listOrNone(redemption),
  couponRedemptionTransactionList: listOrNone(redemption),
  eGiftCertificateRedemptionTransactionList: listOrNone(redemption),
  usedOrExpiredRedemptionTransactionList: listOrNone(redemption),
})
export type RedemptionHistoryLists = ValueOf<typeof redemptionLists>
