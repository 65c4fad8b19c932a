/** What has become of a one-time code, in the words of the server that has issued it. */
export const pointDollarStatus = {
  PAYMENT_PENDING: 'Pending',
  /** A shop has read the code. */
  PAYMENT_REDEEMED: 'Redeemed',
  PAYMENT_CANCEL: 'Expired',
} as const

export type CodeStatus = (typeof pointDollarStatus)[keyof typeof pointDollarStatus]
