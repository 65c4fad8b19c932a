import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify'
import { randomUUID } from 'node:crypto'
import { addresses } from '../../addresses'
import { fieldsOf, textOf } from '../../core/bodies'
import { hasKey, headerOf } from '../../core/checks'
import type { Context } from '../../core/context'
import { findSession } from '../../core/sessions'
import { toServiceDate } from '../../world/dates'
import { findMall } from '../../world/malls'
import { statusOf, storesTaking } from '../../world/redemptions'

/** How long a till can read a code. */
const PATIENCE_MS = 5 * 60_000

/**
 * The server of the QR codes that members show to shops. It answers without an envelope and refuses
 * with an HTTP error; `POST /_control/till` plays the shop.
 */
export function addPointDollarServer(app: FastifyInstance, context: Context): void {
  const base = addresses.POINT_DOLLAR_SERVER_API
  const refuse = (reply: FastifyReply, code: number, errorCode: string) =>
    reply.code(code).send({ errorCode })

  app.post(`${base}coupon/create`, (request, reply) => {
    if (!hasKey(request, 'POINT_DOLLAR_API_KEY')) return refuse(reply, 403, 'F001')
    const { world } = context
    const member = findSession(world, headerOf(request, 'x-api-token'))
    if (!member) return refuse(reply, 401, 'F101')
    const id = textOf(fieldsOf(request), 'couponRedemptionTransactionId')
    const coupon = world.redemptions.find(
      one => one.id === id && one.memberId === member.memberId && one.rewardId.startsWith('CC'),
    )
    if (!coupon || statusOf(coupon) !== 'R') return refuse(reply, 400, 'F404')
    const token = randomUUID()
    world.shownCodes.set(token, { redemptionId: coupon.id, shownAt: Date.now() })
    return { token }
  })

  app.post(`${base}coupon/status`, (request, reply) => {
    if (!hasKey(request, 'POINT_DOLLAR_API_KEY')) return refuse(reply, 403, 'F001')
    return describeCode(request, context) ?? refuse(reply, 400, 'F404')
  })
}

function describeCode(request: FastifyRequest, { world }: Context) {
  const code = world.shownCodes.get(textOf(fieldsOf(request), 'token'))
  const coupon = code && world.redemptions.find(({ id }) => id === code.redemptionId)
  if (!code || !coupon) return null
  const couponRedemptionTransactionId = coupon.id
  const store = coupon.used?.store
  if (!store) {
    const isOver = Date.now() > code.shownAt + PATIENCE_MS
    return { status: isOver ? 'Expired' : 'Pending', couponRedemptionTransactionId }
  }
  const [shop, mall] = [store.brand.name, findMall(store.mallId)!.name]
  return {
    status: 'Redeemed',
    couponRedemptionTransactionId,
    redeemedDate: coupon.used?.date,
    shopNameEng: shop.en,
    shopNameTch: shop.tc,
    shopNameSch: shop.sc,
    mallNameEng: mall.en,
    mallNameTch: mall.tc,
    mallNameSch: mall.sc,
  }
}

/** What a shop's till does with the code that was shown last; tells whether there was one. */
export function readLastCode({ world }: Context): boolean {
  const code = [...world.shownCodes.values()].at(-1)
  const coupon = code && world.redemptions.find(({ id }) => id === code.redemptionId)
  const isOver = !code || Date.now() > code.shownAt + PATIENCE_MS
  if (isOver || !coupon || statusOf(coupon) !== 'R') return false
  coupon.used = { date: toServiceDate(), store: storesTaking(coupon)[0] }
  return true
}
