import type { FastifyInstance, FastifyRequest } from 'fastify'
import { addresses } from '../../addresses'
import { fieldsOf, textOf, type Fields } from '../../core/bodies'
import { hasKey } from '../../core/checks'
import type { Context } from '../../core/context'
import { findSession } from '../../core/sessions'
import { findMall } from '../../world/malls'
import { amountOf, priceOf, type MealOrder } from '../../world/mealOrders'
import { toPartnerDay, toPartnerTime } from '../../world/partnerTime'
import { pickupPictureOf } from '../../world/restaurants'
import { storesOf, type Store } from '../../world/stores'
import { pickText, text, toPageLanguage } from '../../world/texts'
import type { World } from '../../world/world'

const codes = { success: '0000', badKey: '0401', sessionOver: '0403', notFound: '0404' }

const MINUTE = 60_000
const COOKING = 10 * MINUTE
/** Nobody lets a meal get cold for longer. */
const COLLECTED = 30 * MINUTE

const states = {
  P: text('Preparing', '準備中', '准备中'),
  R: text('Ready to collect', '可取餐', '可取餐'),
  collected: text('Collected', '已取餐', '已取餐'),
}

type PaidOrder = MealOrder & { orderNo: string; paidAt: number }

/** What the member has paid, the newest first. */
const findOrders = ({ mealOrders }: World, memberId: string): PaidOrder[] =>
  [...mealOrders]
    .flatMap(([orderNo, order]) =>
      order.paid?.memberId === memberId ? [{ ...order, orderNo, paidAt: order.paid.at }] : [],
    )
    .sort((one, other) => other.paidAt - one.paidAt)

function stateOf({ paidAt }: PaidOrder): keyof typeof states {
  const age = Date.now() - paidAt
  if (age < COOKING) return 'P'
  return age < COLLECTED ? 'R' : 'collected'
}

/** DD/MM/YYYY hh:mm:ss */
const toOrderDate = (moment: number) =>
  `${toPartnerDay(moment).split('/').reverse().join('/')} ${toPartnerTime(moment)}:00`

const money = (amount: number) => amount.toFixed(2)

/** The meals to pick up. */
export function addPickupOrders(app: FastifyInstance, context: Context): void {
  app.get<{ Params: { id: string } }>(
    `${addresses.DINING_PICKUP_API_URL}/:id(^\\d+)_restlist.json`,
    (request, reply) => {
      const mall = findMall(Number(request.params.id))
      const origin = context.origin(request)
      return mall
        ? storesOf(mall.id).flatMap(store => toPickupRestaurant(store, origin))
        : reply.callNotFound()
    },
  )

  const shop = storesOf(5).find(({ brand }) => brand.key === 'lantern-lane-roast')!

  const add = (path: string, build: (orders: PaidOrder[], fields: Fields) => unknown) =>
    app.post(`${addresses.DINING_PICKUP_BACKEND_API_URL}/${path}`, (request: FastifyRequest) => {
      const refuse = (errorCode: string, errorMessage: string) => ({ errorCode, errorMessage })
      if (!hasKey(request, 'PICKUP_API_KEY')) return refuse(codes.badKey, 'The key is wrong.')
      const fields = fieldsOf(request)
      const member = findSession(context.world, textOf(fields, 'memberToken'))
      if (!member) return refuse(codes.sessionOver, 'The login is over.')
      const content = build(findOrders(context.world, member.memberId), fields)
      return content
        ? { errorCode: codes.success, content }
        : refuse(codes.notFound, 'There is no such order.')
    })

  const describe = (order: PaidOrder, language: string) => {
    const pick = (words: (typeof states)['P']) => pickText(words, toPageLanguage(language))
    return {
      orderNo: order.orderNo,
      orderDate: toOrderDate(order.paidAt),
      shopName: pick(shop.brand.name),
      orderTotal: money(amountOf(order)),
      orderStatus: pick(states[stateOf(order)]),
      deliveryInfo: pick(text('Collect at the counter', '於櫃位取餐', '在柜台取餐')),
    }
  }

  add('MallOrderHistory', (orders, fields) =>
    orders.map(order => describe(order, textOf(fields, 'lang'))),
  )

  add('MallOrderDetail', (orders, fields) => {
    const order = orders.find(({ orderNo }) => orderNo === textOf(fields, 'orderNo'))
    if (!order) return null
    const language = textOf(fields, 'lang')
    const mall = findMall(shop.mallId)!
    return {
      ...describe(order, language),
      shopAddress: `${shop.unit}, ${pickText(mall.address, toPageLanguage(language))}`,
      restaurantContactNo: '3556 5033 / 3556 5034',
      productDetails: order.meals.map(({ meal: { name, price }, quantity }) => ({
        productQuantity: quantity,
        productName: pickText(name, toPageLanguage(language)),
        productUnitPrice: money(price),
        productSubTotal: money(price * quantity),
      })),
      orderBeforeDiscount: money(priceOf(order)),
      orderDiscount: money(order.discount),
    }
  })

  add('realTimeOrderStatus', orders =>
    orders
      .map(stateOf)
      .filter(state => state !== 'collected')
      .map(orderStatus => ({
        mallId: String(shop.mallId),
        shopId: String(shop.id),
        orderStatus,
      })),
  )
}

function toPickupRestaurant(store: Store, origin: string) {
  const picture = pickupPictureOf(store)
  if (!picture) return []
  // The app replaces "home/" with the address for members, and keeps the rest.
  const page = `${origin}${addresses.DINING_PICKUP_API_URL}/home/&shop=${store.id}&lang=`
  return [
    {
      shopId: String(store.id),
      image: `${origin}/pictures/dining/${picture}.jpg?w=780`,
      en_url: `${page}en`,
      tc_url: `${page}tc`,
      sc_url: `${page}sc`,
    },
  ]
}
