import {
  flag,
  id,
  number,
  optional,
  or,
  type Reader,
  shape,
  text,
  type ValueOf,
} from '@/core/requests/readers'
import type { CardType } from './paymentMethodTypes'

/** A card that the member has stored in the parking payment gateway. */
export const registeredCard = shape({
  /** The gateway's own, sent back as it came. */
  cardId: id,
  cardType: number as Reader<CardType>,
  /** The last four digits. */
  cardSuffix: or(text, ''),
  /** "YYYY/MM"; missing or "n/a" if the bank does not tell it, as for UnionPay. */
  expiryDate: optional(text),
  default: or(flag, false),
})

export type RegisteredCard = ValueOf<typeof registeredCard>
