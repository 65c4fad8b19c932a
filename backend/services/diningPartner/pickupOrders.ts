import type { FastifyInstance } from 'fastify'
import { addresses } from '../../addresses'
import { fieldsOf, textOf } from '../../core/bodies'
import { hasKey } from '../../core/checks'
import type { Context } from '../../core/context'
import { findSession } from '../../core/sessions'
import { storesOf } from '../../world/stores'

const codes = { success: '0000', badKey: '0401', sessionOver: '0403' }

const MINUTE = 60_000
/** The kitchen needs ten minutes, and after half an hour the next meal is ordered. */
const COOKING = 10 * MINUTE
const BETWEEN_ORDERS = 30 * MINUTE

/** Whose meal is on its way. */
const order = { memberId: '80426173', mallId: 5, shop: 'lantern-lane-roast' }

/** The meals that members order ahead and pick up. */
export function addPickupOrders(app: FastifyInstance, context: Context): void {
  app.post(`${addresses.DINING_PICKUP_BACKEND_API_URL}/realTimeOrderStatus`, request => {
    const refuse = (errorCode: string, errorMessage: string) => ({ errorCode, errorMessage })
    if (!hasKey(request, 'PICKUP_API_KEY')) return refuse(codes.badKey, 'The key is wrong.')
    const member = findSession(context.world, textOf(fieldsOf(request), 'memberToken'))
    if (!member) return refuse(codes.sessionOver, 'The login is over.')
    const shop = storesOf(order.mallId).find(({ brand }) => brand.key === order.shop)
    if (member.memberId !== order.memberId || !shop)
      return { errorCode: codes.success, content: [] }
    const age = (Date.now() - context.world.startedAt) % BETWEEN_ORDERS
    const orderStatus = age < COOKING ? 'P' : 'R'
    const content = [{ mallId: String(order.mallId), shopId: String(shop.id), orderStatus }]
    return { errorCode: codes.success, content }
  })
}
