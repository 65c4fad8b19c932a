import type { CardType } from './paymentMethodTypes'

/** A card that the member has left with the parking payment gateway. */
export type RegisteredCard = {
  /** The gateway's own, sent back as it came. */
  cardId: string | number
  cardType: CardType
  /** The last four digits. */
  cardSuffix: string
  /** "YYYY/MM"; null or "n/a" where the bank does not tell it, as with UnionPay. */
  expiryDate: string | null
  default: boolean
}
