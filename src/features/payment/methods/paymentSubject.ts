import type { RedemptionParams } from '@/features/payment/redeemForm'

export type PaymentSubject = Partial<Omit<RedemptionParams, 'requirePrice'>> & {
  isFoodOrderingAction?: boolean
  orderReferenceNum?: string
  /** In Hong Kong dollars. In the link of a food order it is a text. */
  requirePrice?: number | string
}
