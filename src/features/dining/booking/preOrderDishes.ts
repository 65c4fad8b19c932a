import type { LangText } from '@/core/database/records'
import { escapeDoubleQuote } from '@/core/language/i18nHelpers'
import { toText, toWholeNumber } from '@/core/values/fileValues'
import type { OrderedDish } from '../partner/partnerRequests'

/** A dish that a restaurant prepares for guests who have booked a table. */
export type OfferedDish = {
  id: number | string
  spDishesName: LangText
  /** May be empty. */
  spDishesImage: string
  price: number
  /** The most that one booking may have. */
  qty: number
}

export type PreOrderDish = {
  id: OfferedDish['id']
  order: OfferedDish
  quantity: number
  price: number
  image: string
}

export const findQuantity = (dishes: readonly PreOrderDish[], { id }: OfferedDish): number =>
  dishes.find(dish => dish.id === id)?.quantity ?? 0

/** The chosen dishes with another quantity of one. They stand in the order in which they were chosen. */
export function withQuantity(
  dishes: readonly PreOrderDish[],
  order: OfferedDish,
  quantity: number,
): PreOrderDish[] {
  const { id, price, spDishesImage: image } = order
  if (quantity === 0) return dishes.filter(dish => dish.id !== id)
  if (findQuantity(dishes, order) === 0) return [...dishes, { id, order, quantity, price, image }]
  return dishes.map(dish => (dish.id === id ? { ...dish, quantity } : dish))
}

/** The restaurant reads names with a backslash before each double quote. */
const toName = (name: string | undefined) => escapeDoubleQuote(toText(name))

export const toOrderedDish = ({
  id,
  order,
  quantity,
  price,
  image,
}: PreOrderDish): OrderedDish => ({
  sdId: toWholeNumber(id),
  sdEn: toName(order.spDishesName.en),
  sdZht: toName(order.spDishesName.tc),
  sdZhs: toName(order.spDishesName.sc),
  sdQty: quantity,
  price,
  image,
})
