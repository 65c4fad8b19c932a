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

/** A reward that the member has redeemed. Dates are local, as `YYYY-MM-DD HH:mm:ss`. */
export type RedemptionHistoryRecord = {
  rewardRedemptionTransactionId: string
  rewardId: string
  /** "G" for gifts, "C" for e-coupons; there may be others. */
  rewardType: string
  /** One of `redemptionStatus`. */
  status: string
  itemName: string
  itemImage?: string | null
  /** HTML */
  itemTnc?: string | null
  /** 0 where several malls take it. */
  mallId: number
  redeemedBonusPoints: number
  /** In Hong Kong dollars. */
  redeemedAmount: number
  redeemType?: string | null
  /** Of gifts. */
  reserveDatetime?: string | null
  redeemDatetime?: string | null
  /** Of gifts. */
  reserveExpiryDate?: string | null
  reserveExpiryDateForDisplay?: string | null
  /** Of e-coupons. */
  expiryDate?: string | null
  expiryDateForDisplay?: string | null
  usedDatetime?: string | null
  couponCode?: string | null
  refCode?: string | null
  couponRedemptionTransactionId?: string | null
}

/** What a shop's answer says about the e-coupon that it has taken. */
export type UseCouponResponse = {
  couponCode?: string | null
  refCode?: string | null
  couponRedemptionTransactionId?: string | null
  usedDate: string
  usedMallName: string
  itemName: string
}
