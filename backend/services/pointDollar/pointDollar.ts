import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify'
import { randomUUID } from 'node:crypto'
import { addresses } from '../../addresses'
import { fieldsOf, numberOf, textOf } from '../../core/bodies'
import { hasKey, headerOf } from '../../core/checks'
import type { Context } from '../../core/context'
import { findSession } from '../../core/sessions'
import { toServiceDate } from '../../world/dates'
import { findMall } from '../../world/malls'
import type { Member } from '../../world/members'
import { balanceOf, POINT_DOLLARS_FOR_A_POINT, spendPoints } from '../../world/points'
import { statusOf, storesTaking, type Redemption } from '../../world/redemptions'
import { storesOf } from '../../world/stores'
import { text } from '../../world/texts'
import { findMember, type ShownCode, type World } from '../../world/world'

/** How long a code is valid. */
const PATIENCE_MS = 60_000

/**
 * The server of the QR codes that members show to shops. It answers without an envelope and refuses
 * with an HTTP error; `POST /_control/till` plays the shop.
 */
export function addPointDollarServer(app: FastifyInstance, context: Context): void {
  const base = addresses.POINT_DOLLAR_SERVER_API
  const refuse = (reply: FastifyReply, code: number, errorCode: string) =>
    reply.code(code).send({ errorCode })

  type Subject = Pick<ShownCode, 'amount' | 'redemptionId'>
  /** Adds the calls that create and check codes for what the member can spend. */
  const addCodes = (
    path: string,
    findSubject: (request: FastifyRequest, member: Member) => Subject | undefined,
  ) =>
    app.post(`${base}${path}`, (request, reply) => {
      if (!hasKey(request, 'POINT_DOLLAR_API_KEY')) return refuse(reply, 403, 'F001')
      const member = findSession(context.world, headerOf(request, 'x-api-token'))
      if (!member) return refuse(reply, 401, 'F101')
      const subject = findSubject(request, member)
      if (!subject) return refuse(reply, 400, 'F404')
      const token = randomUUID()
      const { memberId } = member
      context.world.shownCodes.set(token, { ...subject, memberId, shownAt: Date.now() })
      return { token }
    })

  addCodes('dollar/create', (request, member) => {
    const amount = numberOf(fieldsOf(request), 'amount') ?? 0
    const isAmount = amount > 0 && amount % 10 === 0
    return isAmount && pointsFor(amount) <= balanceOf(member) ? { amount } : undefined
  })
  addCodes('coupon/create', (request, { memberId }) => {
    const redemptionId = textOf(fieldsOf(request), 'couponRedemptionTransactionId')
    const coupon = findCoupon({ memberId, redemptionId }, context.world)
    return coupon && statusOf(coupon) === 'R' ? { redemptionId } : undefined
  })

  app.post(`${base}coupon/status`, (request, reply) => {
    if (!hasKey(request, 'POINT_DOLLAR_API_KEY')) return refuse(reply, 403, 'F001')
    const token = textOf(fieldsOf(request), 'token')
    const code = context.world.shownCodes.get(token)
    return code ? describe(code, token) : refuse(reply, 400, 'F404')
  })
}

const pointsFor = (amount: number) => Math.round(amount / POINT_DOLLARS_FOR_A_POINT)

const findCoupon = (
  { memberId, redemptionId }: Pick<ShownCode, 'memberId' | 'redemptionId'>,
  { redemptions }: World,
): Redemption | undefined =>
  redemptions.find(
    one => one.id === redemptionId && one.memberId === memberId && one.rewardId.startsWith('CC'),
  )

const isOver = ({ isExpired, shownAt }: ShownCode) =>
  isExpired === true || Date.now() > shownAt + PATIENCE_MS

function describe(code: ShownCode, token: string) {
  const { redemptionId, use } = code
  if (!use) return { status: isOver(code) ? 'Expired' : 'Pending' }
  const { brand, mallId } = use.store
  const [shop, mall] = [brand.name, findMall(mallId)!.name]
  return {
    status: 'Redeemed',
    ...(redemptionId
      ? { couponRedemptionTransactionId: redemptionId }
      : { transactionId: `PD${token.slice(0, 8).toUpperCase()}` }),
    redeemedDate: use.date,
    shopNameEng: shop.en,
    shopNameTch: shop.tc,
    shopNameSch: shop.sc,
    mallNameEng: mall.en,
    mallNameTch: mall.tc,
    mallNameSch: mall.sc,
  }
}

const findLastCode = ({ shownCodes }: World) => {
  const code = [...shownCodes.values()].at(-1)
  return code && !code.use && !isOver(code) ? code : undefined
}

/** Lets the last code expire; returns whether there was one. */
export function expireLastCode({ world }: Context): boolean {
  const code = findLastCode(world)
  if (code) code.isExpired = true
  return code !== undefined
}

/** Does what a shop does when it scans the last code: it takes the coupon or the points. */
export function readLastCode({ world }: Context): boolean {
  const code = findLastCode(world)
  const store = code && (code.amount ? takeAmount(code, world) : takeCoupon(code, world))
  if (!store) return false
  code.use = { date: toServiceDate(), store }
  return true
}

function takeCoupon(code: ShownCode, world: World) {
  const coupon = findCoupon(code, world)
  if (!coupon || statusOf(coupon) !== 'R') return undefined
  const store = storesTaking(coupon)[0]
  if (store) coupon.used = { date: toServiceDate(), store }
  return store
}

const paid = text('Paid with Point Dollar', '以 Point Dollar 付款', '使用 Point Dollar 支付')

function takeAmount({ memberId, amount = 0 }: ShownCode, world: World) {
  const member = findMember(world, memberId)
  const points = pointsFor(amount)
  // The points may have been spent on something else meanwhile.
  if (!member || balanceOf(member) < points) return undefined
  const store = storesOf(5)[0]!
  spendPoints(member, { action: 'M', points, mallId: store.mallId, title: paid }, world)
  return store
}
