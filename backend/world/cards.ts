import dayjs from 'dayjs'

/** A credit card that a member pays with. */
export type Card = {
  id: string
  memberId: string
  /** 1 Visa, 2 Mastercard, 3 UnionPay */
  type: 1 | 2 | 3
  suffix: string
  /** "YYYY/MM"; the banks of some cards do not tell it. */
  expiryDate: string | null
  isDefault: boolean
}

/** Julian's cards: one to pay with, one that ran out last month, and one without a date. */
export function createCards(): Card[] {
  const month = (offset: number) => dayjs().add(offset, 'month').format('YYYY/MM')
  const julian = { memberId: '80426173', isDefault: false }
  return [
    { ...julian, id: 'card-1', type: 1, suffix: '4821', expiryDate: month(20), isDefault: true },
    { ...julian, id: 'card-2', type: 2, suffix: '7730', expiryDate: month(-1) },
    { ...julian, id: 'card-3', type: 3, suffix: '2204', expiryDate: null },
  ]
}
