export const pointDollarStatus = {
  PAYMENT_PENDING: 'Pending',
  /** The code was scanned in a shop. */
  PAYMENT_REDEEMED: 'Redeemed',
  PAYMENT_CANCEL: 'Expired',
} as const

export type CodeStatus = (typeof pointDollarStatus)[keyof typeof pointDollarStatus]
