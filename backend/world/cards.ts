import dayjs from 'dayjs'
import type { PageLanguage } from './texts'
import type { World } from './world'

/** A credit card that a member pays with. */
export type Card = {
  id: string
  memberId: string
  /** 1 Visa, 2 Mastercard, 3 UnionPay */
  type: 1 | 2 | 3
  suffix: string
  /** "YYYY/MM"; null if the bank does not tell it. */
  expiryDate: string | null
  isDefault: boolean
}

/** A member who is just registering a card on the gateway's page. */
export type CardSession = { memberId: string; language: PageLanguage; successIndicator: string }

export const isExpired = ({ expiryDate }: Card) =>
  expiryDate !== null && dayjs().format('YYYY/MM') > expiryDate

/** A member's first card becomes the default card. */
export function addCard(world: World, memberId: string, type: Card['type']): void {
  const isDefault = !world.cards.some(card => card.memberId === memberId)
  // Unique, even after a card was removed.
  const number = Math.max(5001, ...world.cards.map(({ suffix }) => Number(suffix))) + 7
  const expiryDate = type === 3 ? null : dayjs().add(3, 'year').format('YYYY/MM')
  const id = `card-${number}`
  world.cards.push({ id, memberId, type, suffix: String(number), expiryDate, isDefault })
}

/** Julian's cards: the default card, one that has expired, and one without a date. */
export function createCards(): Card[] {
  const month = (offset: number) => dayjs().add(offset, 'month').format('YYYY/MM')
  const julian = { memberId: '80426173', isDefault: false }
  return [
    { ...julian, id: 'card-1', type: 1, suffix: '4821', expiryDate: month(20), isDefault: true },
    { ...julian, id: 'card-2', type: 2, suffix: '7730', expiryDate: month(-1) },
    { ...julian, id: 'card-3', type: 3, suffix: '2204', expiryDate: null },
  ]
}
