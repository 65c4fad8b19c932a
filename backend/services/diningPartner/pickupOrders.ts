import type { FastifyInstance, FastifyRequest } from 'fastify'
import { addresses } from '../../addresses'
import { fieldsOf, textOf, type Fields } from '../../core/bodies'
import { hasKey } from '../../core/checks'
import type { Context } from '../../core/context'
import { findSession } from '../../core/sessions'
import { findMall } from '../../world/malls'
import { toPartnerDay, toPartnerTime } from '../../world/partnerTime'
import { pickupMenu, pickupPictureOf } from '../../world/restaurants'
import { storesOf, type Store } from '../../world/stores'
import { pickText, text, toPageLanguage } from '../../world/texts'

const codes = { success: '0000', badKey: '0401', sessionOver: '0403', notFound: '0404' }

const MINUTE = 60_000
/** The kitchen needs ten minutes, and after half an hour the next meal is ordered. */
const COOKING = 10 * MINUTE
const BETWEEN_ORDERS = 30 * MINUTE

/** Whose meal is on its way. */
const customer = { memberId: '80426173', mallId: 5, shop: 'lantern-lane-roast' }

const meals = pickupMenu.map((meal, place) => ({ ...meal, quantity: place + 1 }))
const DISCOUNT = 12

const states = {
  P: text('Preparing', '準備中', '准备中'),
  R: text('Ready to collect', '可取餐', '可取餐'),
  collected: text('Collected', '已取餐', '已取餐'),
}

type Order = { orderNo: string; orderedAt: number; state: keyof typeof states }

/** The meal of the moment, and two of the days before. */
function findOrders({ world: { startedAt } }: Context): Order[] {
  const age = (Date.now() - startedAt) % BETWEEN_ORDERS
  const day = 24 * 60 * MINUTE
  const rounds = Math.floor((Date.now() - startedAt) / BETWEEN_ORDERS)
  return [
    {
      orderNo: `QP${70_210 + rounds}`,
      orderedAt: Date.now() - age,
      state: age < COOKING ? 'P' : 'R',
    },
    { orderNo: 'QP70188', orderedAt: startedAt - 2 * day, state: 'collected' },
    { orderNo: 'QP70121', orderedAt: startedAt - 9 * day, state: 'collected' },
  ]
}

/** DD/MM/YYYY hh:mm:ss */
const toOrderDate = (moment: number) =>
  `${toPartnerDay(moment).split('/').reverse().join('/')} ${toPartnerTime(moment)}:00`

const money = (amount: number) => amount.toFixed(2)

/** The meals that members order ahead and pick up. */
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

  const shop = storesOf(customer.mallId).find(({ brand }) => brand.key === customer.shop)!

  const add = (path: string, build: (orders: Order[], fields: Fields) => unknown) =>
    app.post(`${addresses.DINING_PICKUP_BACKEND_API_URL}/${path}`, (request: FastifyRequest) => {
      const refuse = (errorCode: string, errorMessage: string) => ({ errorCode, errorMessage })
      if (!hasKey(request, 'PICKUP_API_KEY')) return refuse(codes.badKey, 'The key is wrong.')
      const fields = fieldsOf(request)
      const member = findSession(context.world, textOf(fields, 'memberToken'))
      if (!member) return refuse(codes.sessionOver, 'The login is over.')
      const orders = member.memberId === customer.memberId ? findOrders(context) : []
      const content = build(orders, fields)
      return content
        ? { errorCode: codes.success, content }
        : refuse(codes.notFound, 'There is no such order.')
    })

  const describe = ({ orderNo, orderedAt, state }: Order, language: string) => {
    const total = meals.reduce((sum, { price, quantity }) => sum + price * quantity, 0)
    const pick = (words: (typeof states)['P']) => pickText(words, toPageLanguage(language))
    return {
      orderNo,
      orderDate: toOrderDate(orderedAt),
      shopName: pick(shop.brand.name),
      orderTotal: money(total - DISCOUNT),
      orderStatus: pick(states[state]),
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
    const before = meals.reduce((sum, { price, quantity }) => sum + price * quantity, 0)
    return {
      ...describe(order, language),
      shopAddress: `${shop.unit}, ${pickText(mall.address, toPageLanguage(language))}`,
      restaurantContactNo: '3556 5033 / 3556 5034',
      productDetails: meals.map(({ name, price, quantity }) => ({
        productQuantity: quantity,
        productName: pickText(name, toPageLanguage(language)),
        productUnitPrice: money(price),
        productSubTotal: money(price * quantity),
      })),
      orderBeforeDiscount: money(before),
      orderDiscount: money(DISCOUNT),
    }
  })

  add('realTimeOrderStatus', orders =>
    orders
      .filter(({ state }) => state !== 'collected')
      .map(({ state }) => ({
        mallId: String(shop.mallId),
        shopId: String(shop.id),
        orderStatus: state,
      })),
  )
}

function toPickupRestaurant(store: Store, origin: string) {
  const picture = pickupPictureOf(store)
  if (!picture) return []
  // The app puts the member's entrance in the place of "home/", and keeps what follows.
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
