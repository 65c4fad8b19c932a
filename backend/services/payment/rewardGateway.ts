import type { FastifyInstance, FastifyRequest } from 'fastify'
import { addresses, PICKUP_PARTNER_PATH } from '../../addresses'
import { fieldsOf, numberOf, textOf, type Fields } from '../../core/bodies'
import { hasKey, headerOf, isSame, sha256 } from '../../core/checks'
import type { Context } from '../../core/context'
import { isRefusal, refusals, type Refusal } from '../../core/replies'
import { findSession } from '../../core/sessions'
import { keyOf } from '../../keys'
import { isExpired, type Card } from '../../world/cards'
import { amountOf } from '../../world/mealOrders'
import type { Member } from '../../world/members'
import { addPayment, decide, type Payment } from '../../world/payments'
import { findReward } from '../../world/rewards'
import { pickText, text, toPageLanguage, type LangText } from '../../world/texts'
import { findMember } from '../../world/world'
import type { RedemptionOrder } from '../member/redemptions'
import { showBankPage } from './paymentPages'
import { sellReward } from './rewardSale'

/** The results of this gateway are texts, but those of the parking gateway are numbers. */
const results = { done: '1', refusedByMemberService: '-29', failure: '-50', other: '-1' }

/** The only call that returns a number if the member's login has expired. */
const MEMBER_INVALID = 10

const recordStates: Record<Payment['state'], number> = {
  waiting: 0,
  paid: 10,
  refused: 20,
  cancelled: 30,
}

const refusedCard = text(
  'This card cannot be charged. Please choose another one.',
  '未能以此信用卡付款，請選擇其他信用卡。',
  '无法使用该信用卡支付，请选择其他信用卡。',
)
const closedOrder = text(
  'This order is already closed.',
  '此訂單已完成或取消。',
  '该订单已完成或取消。',
)
const meal = text('Meal to pick up', '外賣自取', '外带自取')

/** The gateway for the cash part of rewards, and for the pickup partner's orders. */
export function addRewardGateway(app: FastifyInstance, context: Context): void {
  const base = `${addresses.REWARD_PAYMENT_URL}/emall-pay`
  const { failure, done } = results

  const answer = (
    path: string,
    isAllowed: (request: FastifyRequest) => boolean,
    build: (fields: Fields, request: FastifyRequest) => object,
  ) =>
    app.post(base + path, request =>
      isAllowed(request) ? build(fieldsOf(request), request) : { result: failure },
    )

  const hasRewardKey = (request: FastifyRequest) => hasKey(request, 'REWARD_PAYMENT_API_KEY')
  const isSigned = (request: FastifyRequest) =>
    hasServiceSignature(request, 'REWARD_PAYMENT_API_KEY')

  /** The member's card, if it can be charged and has the right type for this call. */
  function findCard(fields: Fields, memberId: string, isUnionPay: boolean): Card | undefined {
    return context.world.cards.find(
      card =>
        card.id === textOf(fields, 'cardId') &&
        card.memberId === memberId &&
        (card.type === 3) === isUnionPay &&
        !isExpired(card),
    )
  }

  // Rewards for points and cash

  /** Creates the payment for a reward, or returns a refusal. */
  function startRedemption(fields: Fields): Payment | object {
    const member = findSession(context.world, textOf(fields, 'memberToken'))
    const order = findOrder(fields)
    if (!member) return refuse(refusals.sessionOver, fields)
    if (!order) return refuse(refusals.badInput, fields)
    const answer = sellReward(order, { fields, member }, context)
    return isRefusal(answer) ? refuse(answer, fields) : answer
  }

  const payReward = (
    path: string,
    build: (payment: Payment, fields: Fields, request: FastifyRequest) => object,
  ) =>
    answer(path, hasRewardKey, (fields, request) => {
      const payment = startRedemption(fields)
      return isPayment(payment) ? build(payment, fields, request) : payment
    })

  payReward('/mpgs/gift/redemption/3ds', (payment, fields, request) => {
    const card = findCard(fields, payment.memberId, false)
    if (!card) return { result: results.other, rtnMsg: wordsFor(refusedCard, fields) }
    const language = toPageLanguage(textOf(fields, 'locale'))
    const redirectHtmlContent = showBankPage(payment, card, context.origin(request), language)
    return { result: done, redirectHtmlContent }
  })

  payReward('/unionpay/gift/chargePayment', (payment, fields) => {
    const card = findCard(fields, payment.memberId, true)
    if (!card) return { result: results.other, rtnMsg: wordsFor(refusedCard, fields) }
    decide(payment, 'paid')
    return { result: payment.state === 'paid' ? done : failure }
  })

  payReward('/wechatPay/gift/initial', ({ token, reference }) => ({
    result: done,
    prepayId: token,
    orderReferenceNo: reference,
  }))

  answer('/paymentRecord/enquiry', hasRewardKey, fields => ({
    result: done,
    paymentRecordList: findRecords(fields.orderReferenceNoList).map(({ reference, state }) => ({
      referenceId: reference,
      status: recordStates[state],
    })),
  }))

  // Orders of the pickup partner, who keeps their prices

  const findPaid = (order: string) =>
    context.world.payments.find(({ reference, state }) => reference === order && state === 'paid')
  const orderOf = (fields: Fields) =>
    context.world.mealOrders.get(textOf(fields, 'orderReferenceNum'))
  const languageOf = (fields: Fields) => orderOf(fields)?.language ?? 'en'
  const refuseOrder = (words: LangText, fields: Fields) => ({
    result: results.other,
    rtnMsg: pickText(words, languageOf(fields)),
  })
  const isClosed = (order: string) =>
    context.world.cancelledOrders.has(order) || findPaid(order) !== undefined

  /** The partner's page that continues with an order. */
  function addressOf(page: string, fields: Fields, request: FastifyRequest): string {
    const order = encodeURIComponent(textOf(fields, 'orderReferenceNum'))
    const query = `order=${order}&lang=${languageOf(fields)}`
    return `${context.origin(request)}${PICKUP_PARTNER_PATH}${page}?${query}`
  }

  /**
   * Creates the payment for an order. If the member has paid it already, the same answer is returned without
   * charging it again, as the app may have missed the first one.
   */
  function startOrder(fields: Fields, { memberId }: Member, request: FastifyRequest) {
    const reference = textOf(fields, 'orderReferenceNum')
    const paid = findPaid(reference)
    if (paid?.memberId === memberId) return paid
    if (reference === '' || isClosed(reference)) return null
    const order = orderOf(fields)
    return addPayment(context.world, {
      reference,
      memberId,
      title: meal,
      amount: order && amountOf(order),
      redirectUrl: encodeURI(addressOf('paid.html', fields, request)),
      deliver: () => {
        if (isClosed(reference)) return false
        if (order) order.paid = { memberId, at: Date.now() }
        return true
      },
    })
  }

  const payOrder = (
    path: string,
    isAllowed: (request: FastifyRequest) => boolean,
    build: (payment: Payment, fields: Fields, request: FastifyRequest) => object,
  ) =>
    answer(path, isAllowed, (fields, request) => {
      const member = findMember(context.world, textOf(fields, 'memberId'))
      if (!member) return { result: MEMBER_INVALID }
      const payment = startOrder(fields, member, request)
      if (!payment) return refuseOrder(closedOrder, fields)
      return build(payment, fields, request)
    })

  payOrder('/mpgs/common/payment/3ds', isSigned, (payment, fields, request) => {
    const card = findCard(fields, payment.memberId, false)
    if (!card) return refuseOrder(refusedCard, fields)
    const [origin, language] = [context.origin(request), languageOf(fields)]
    return { result: done, redirectHtmlContent: showBankPage(payment, card, origin, language) }
  })

  payOrder('/unionpay/common/payment/pay', isSigned, (payment, fields) => {
    const card = findCard(fields, payment.memberId, true)
    if (!card) return refuseOrder(refusedCard, fields)
    decide(payment, 'paid')
    return { result: done, responseRedirectUrl: payment.redirectUrl }
  })

  const hasWeChatSignature = (request: FastifyRequest) =>
    hasServiceSignature(request, 'FOOD_ORDERING_WECHAT_PAY_API_KEY')
  payOrder('/wechatPay/common/payment/pay', hasWeChatSignature, payment => ({
    result: done,
    prepayId: payment.token,
    responseRedirectUrl: payment.redirectUrl,
  }))

  answer('/paymentRecord/common/enquiry', isSigned, fields => ({
    result: done,
    paymentRecordList: findRecords(fields.orderReferenceNumList).map(({ reference, state }) => ({
      orderReferenceNum: reference,
      status: recordStates[state],
    })),
  }))

  answer('/paymentRecord/common/urlEnquiry/cancel', isSigned, (fields, request) => {
    const reference = textOf(fields, 'orderReferenceNum')
    if (findPaid(reference)) return refuseOrder(closedOrder, fields)
    context.world.cancelledOrders.add(reference)
    return { result: done, cancelRedirectUrl: addressOf('cancelled.html', fields, request) }
  })

  /** For each order, the successful payment, or otherwise the newest. */
  function findRecords(references: unknown): Payment[] {
    if (!Array.isArray(references)) return []
    return references.flatMap(reference => {
      const own = context.world.payments.filter(payment => payment.reference === reference)
      return own.find(({ state }) => state === 'paid') ?? own[0] ?? []
    })
  }
}

const isPayment = (answer: object): answer is Payment => 'deliver' in answer

const wordsFor = (words: LangText, fields: Fields) =>
  pickText(words, toPageLanguage(textOf(fields, 'locale')))

/** The member service's refusal in the gateway's format. */
const refuse = (refusal: Refusal, fields: Fields) => ({
  result: results.refusedByMemberService,
  content: { message: [wordsFor(refusal.text, fields)] },
})

/** The member's order, if its price includes dollars. */
function findOrder(fields: Fields): RedemptionOrder | undefined {
  const reward = findReward(textOf(fields, 'rewardId'))
  const tiers = reward && 'tiers' in reward ? reward.tiers : []
  const [points = 0, dollars = 0] = tiers[(numberOf(fields, 'tier') ?? 0) - 1] ?? []
  return reward && dollars > 0 ? { reward, points, dollars, action: 'N' } : undefined
}

/** Whether the call is signed for the pickup partner's service. */
function hasServiceSignature(request: FastifyRequest, key: string): boolean {
  const service = headerOf(request, 'x-service')
  const expected = sha256(`${keyOf(key)}-${headerOf(request, 'x-timestamp')}-${service}`)
  return (
    hasKey(request, key) &&
    service === 'FOOD_ORDER' &&
    isSame(headerOf(request, 'x-api-sign'), expected)
  )
}
