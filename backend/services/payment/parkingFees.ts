/*
 * Collects parking fees, for a parked car or for an unpaid receipt of an earlier stay. Requests
 * that pay or let out a car begin with findFee, which decides between the two. A checkout releases
 * a car that owes nothing, a commit pays at once with a stored card, and the start requests create
 * a payment that is completed elsewhere and then calls settle. The app learns the outcome of such
 * a payment by asking for its reference.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify'
import { addresses } from '../../addresses'
import { fieldsOf, numberOf, textOf, type Fields } from '../../core/bodies'
import { hasKey } from '../../core/checks'
import type { Context } from '../../core/context'
import { keyOf } from '../../keys'
import { isExpired } from '../../world/cards'
import {
  debtOf,
  describeCar,
  findCarOf,
  GRACE_MINUTES,
  isFee,
  release,
} from '../../world/parkedCars'
import { addPayment, type Payment } from '../../world/payments'
import { text } from '../../world/texts'
import { PARKING_CONFIRMATION } from './paymentPages'

const results = {
  paid: 1,
  processing: 2,
  refused: 3,
  expiredCard: 97,
  wrongCar: 98,
  cancelled: 100,
}

/** The status of an order for WeChat. */
const statuses: Record<Payment['state'], number> = {
  waiting: results.processing,
  paid: results.paid,
  refused: results.refused,
  cancelled: results.cancelled,
}

const title = text('Parking fee', '泊車費', '停车费')

/** The parking payment gateway, for the fees of parked cars and for unpaid ones. */
export function addParkingFees(app: FastifyInstance, context: Context): void {
  const answer = (path: string, build: (fields: Fields, request: FastifyRequest) => object) =>
    app.post(addresses.PARKING_PAYMENT_URL + path, (request: FastifyRequest) =>
      hasKey(request, 'PARKING_PAYMENT_API_KEY')
        ? build(fieldsOf(request), request)
        : { result: results.refused },
    )

  /** The fee to pay, with its car or receipt. */
  function findFee(fields: Fields) {
    const { world } = context
    const memberId = textOf(fields, 'memberId')
    const receiptNo = textOf(fields, 'orderReference')
    // A receipt number takes precedence over the car's fields. It has to be the number of this
    // member's debt, or there is no fee.
    if (receiptNo) {
      const debt = debtOf(memberId, world)
      return debt?.receiptNo === receiptNo ? { receiptNo, amount: debt.amount } : null
    }
    const place = {
      plate: textOf(fields, 'carRegMark'),
      carParkId: numberOf(fields, 'carparkId'),
    }
    // The app lets a car without a fee out before it knows the member.
    const driver = memberId || world.plates.find(({ plate }) => plate === place.plate)?.memberId
    // If no id is sent and nobody has registered the plate, there is no driver and so no car.
    const car = driver && findCarOf(world, driver, place)
    // An amount of 0 is a found car that owes nothing, while null means that there is no such car.
    // The callers answer these differently.
    return car ? { car, amount: describeCar(car).outstandingAmt } : null
  }

  /** Pays the fee; false if it has been paid meanwhile. */
  function settle(fields: Fields): boolean {
    // The fee is looked up again at this moment, so a payment that was started earlier can't
    // settle what no longer has a fee.
    const fee = findFee(fields)
    if (!fee || fee.amount === 0) return false
    // A car is released with the amount paid; a receipt has no car to let out and is only noted as
    // paid.
    if (fee.car) release(fee.car, fee.amount)
    else context.world.paidReceipts.add(fee.receiptNo)
    return true
  }

  answer('/checkoutMGPSPayment', fields => {
    // No car gives 98, and a car with a fee gives 3, as it has to be paid by another request. Only
    // a fee of 0 opens the way out.
    const fee = findFee(fields)
    if (!fee) return { result: results.wrongCar }
    if (fee.amount > 0) return { result: results.refused }
    if (fee.car) release(fee.car)
    return { result: results.paid, gracePeriod: GRACE_MINUTES }
  })

  answer('/commitMGPSPayment', fields => {
    const memberId = textOf(fields, 'memberId')
    const card = context.world.cards.find(
      one => one.id === textOf(fields, 'cardId') && one.memberId === memberId,
    )
    const fee = findFee(fields)
    if (!fee) return { result: results.wrongCar }
    const amount = numberOf(fields, 'amount')
    // For a car, isFee judges the amount against the car itself; a receipt's amount has to be
    // exactly equal.
    const isRight = fee.car ? isFee(fee.car, amount) : amount === fee.amount
    // The order decides the answer: a missing car comes first, then an unknown card or wrong
    // amount, and an expired card is reported only if all else fits.
    if (!card || !isRight) return { result: results.refused }
    if (isExpired(card)) return { result: results.expiredCard }
    return settle(fields)
      ? { result: results.paid, gracePeriod: GRACE_MINUTES }
      : { result: results.refused }
  })

  /** Creates a payment that the member confirms on another page; null if there is no fee. */
  function startPayment(fields: Fields): Payment | null {
    // A missing fee and a fee of 0 both end as 0 here, so neither creates a payment.
    const { amount = 0 } = findFee(fields) ?? {}
    if (amount === 0) return null
    const memberId = textOf(fields, 'memberId')
    // The function keeps this request's fields, so settle can find the same car or receipt when
    // the payment is completed.
    return addPayment(context.world, { memberId, title, amount, deliver: () => settle(fields) })
  }

  answer('/startWeChatPayment', fields => {
    const payment = startPayment(fields)
    if (!payment) return { result: results.refused }
    // The reference is the order number that the app later asks about, while the token goes out as
    // prepayid.
    const { reference, token } = payment
    return {
      result: 1,
      orderId: reference,
      pkg: 'Sign=WXPay',
      appid: keyOf('WECHAT_APP_ID'),
      sign: 'stand-in',
      partnerid: '1900000109',
      prepayid: token,
      noncestr: reference,
      timestamp: String(Math.floor(Date.now() / 1000)),
    }
  })

  // The address carries the token, not the reference, which the app gets separately to ask for the
  // status.
  const confirmationOf = ({ token }: Payment, request: FastifyRequest) =>
    `${context.origin(request)}${PARKING_CONFIRMATION}?token=${token}`

  answer('/startUnionPayment', (fields, request) => {
    const payment = startPayment(fields)
    return payment
      ? { result: 1, orderId: payment.reference, payUrl: confirmationOf(payment, request) }
      : { result: results.refused }
  })

  answer('/startOctopusPayment', (fields, request) => {
    const payment = startPayment(fields)
    const octopusUri = payment && confirmationOf(payment, request)
    return payment
      ? { result: 1, octopusUri, orderReferenceNum: payment.reference }
      : { result: results.refused }
  })

  answer('/octopusPaymentResult', fields => {
    const references: unknown = fields.orderReferenceNumList
    // One paid payment of this member among the references is enough. A value that isn't a list
    // matches nothing and gives refused.
    const isPaid = context.world.payments.some(
      ({ reference, memberId, state }) =>
        state === 'paid' &&
        memberId === textOf(fields, 'memberId') &&
        Array.isArray(references) &&
        references.includes(reference),
    )
    return { result: isPaid ? results.paid : results.refused }
  })

  answer('/checkPaymentStatus', fields => {
    const reference = textOf(fields, 'orderId')
    const payment = context.world.payments.find(
      one => one.reference === reference && one.memberId === textOf(fields, 'memberId'),
    )
    // Here result says only whether the member has such an order: 0 for none, 1 otherwise. The
    // state is in paymentStatus, such as 2 while waiting, and minutes of grace are given only once
    // it is paid.
    if (!payment) return { result: 0 }
    const paymentStatus = statuses[payment.state]
    return { result: 1, paymentStatus, gracePeriod: payment.state === 'paid' ? GRACE_MINUTES : 0 }
  })
}
