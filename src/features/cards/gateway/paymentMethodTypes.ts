export const CARD_TYPE_VISA = 1
export const CARD_TYPE_MASTER = 2
export const CARD_TYPE_UNION = 3
/** The number of WeChat Pay among the card types, for paying for a reward or a food order. */
export const WECHAT_PAY = 4

export type CardType = typeof CARD_TYPE_VISA | typeof CARD_TYPE_MASTER | typeof CARD_TYPE_UNION

/** Not the numbers of the cards: 1 is Visa or Mastercard, 2 WeChat Pay, 3 UnionPay. */
export type PayType = 1 | 2 | 3

/** The same in every language. */
export const cardBrands: Record<CardType, string> = { 1: 'Visa', 2: 'Mastercard', 3: 'UnionPay' }
