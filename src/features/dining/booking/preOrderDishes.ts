import { escapeDoubleQuote } from '@/core/language/i18nHelpers'
import {
  id,
  langText,
  list,
  number,
  or,
  read,
  shape,
  text,
  type ValueOf,
} from '@/core/requests/readers'
import { toWholeNumber } from '@/core/values/fileValues'
import { getInfoByData } from '@/features/malls/records/jsonTexts'
import type { OrderedDish } from '../partner/partnerRequests'

const offeredDish = shape({
  id,
  spDishesName: langText,
  /** May be empty. */
  spDishesImage: or(text, ''),
  price: number,
  /** The highest quantity for one booking. */
  qty: number,
})
/** A dish that a restaurant prepares for guests who have booked a table. */
export type OfferedDish = ValueOf<typeof offeredDish>

/** Takes the field `preOrder` of a shop. */
export const readOfferedDishes = (jsonText: string | null) =>
  read(list(offeredDish), getInfoByData(jsonText))

export type PreOrderDish = {
  id: OfferedDish['id']
  order: OfferedDish
  quantity: number
  price: number
  image: string
}

export const findQuantity = (dishes: readonly PreOrderDish[], { id }: OfferedDish): number =>
  dishes.find(dish => dish.id === id)?.quantity ?? 0

/** Changes the quantity of one dish. Dishes stay in the order in which they were chosen. */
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

/** The restaurant expects a backslash before each double quote in a name. */
export const toOrderedDish = ({
  id,
  order,
  quantity,
  price,
  image,
}: PreOrderDish): OrderedDish => ({
  sdId: toWholeNumber(id),
  sdEn: escapeDoubleQuote(order.spDishesName.en),
  sdZht: escapeDoubleQuote(order.spDishesName.tc),
  sdZhs: escapeDoubleQuote(order.spDishesName.sc),
  sdQty: quantity,
  price,
  image,
})
