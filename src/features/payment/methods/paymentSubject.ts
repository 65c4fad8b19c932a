import type { RedemptionParams } from '@/features/payment/redeemForm'

/** What the payment pages are opened for: a reward that is to be redeemed, or a food order. */
export type PaymentSubject = Partial<Omit<RedemptionParams, 'requirePrice'>> & {
  isFoodOrderingAction?: boolean
  orderReferenceNum?: string
  /** In Hong Kong dollars. A food order's link brings it as a text. */
  requirePrice?: number | string
}
