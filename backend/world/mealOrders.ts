import { pickupMenu } from './restaurants'
import type { PageLanguage } from './texts'

/** What the pickup partner knows of an order: the app passes none of it on. */
export type MealOrder = {
  meals: { meal: (typeof pickupMenu)[number]; quantity: number }[]
  discount: number
  language: PageLanguage
  /** Only then it is cooked. */
  paid?: { memberId: string; at: number }
}

const DAY = 86_400_000

/** By their reference. Julian has picked up two meals in the days before. */
export function createMealOrders(startedAt: number): Map<string, MealOrder> {
  const order = (daysAgo: number, quantities: number[], discount: number): MealOrder => ({
    meals: quantities.map((quantity, place) => ({ meal: pickupMenu[place]!, quantity })),
    discount,
    language: 'en',
    paid: { memberId: '80426173', at: startedAt - daysAgo * DAY },
  })
  return new Map([
    ['QF7012144', order(9, [1], 0)],
    ['QF7018802', order(2, [1, 2], 12)],
  ])
}

export const priceOf = ({ meals }: MealOrder) =>
  meals.reduce((sum, { meal, quantity }) => sum + meal.price * quantity, 0)

export const amountOf = (order: MealOrder) => priceOf(order) - order.discount
