/*
 * Grants free parking hours to a parked car, in exchange for points or for today's receipts. Both
 * ways check the car and the length of its stay first, then the gift and the request, then whether
 * this kind of gift was already used; points, receipts and car change only after the last check.
 * The granted time is kept on the car in two separate counters, receiptMinutes and pointMinutes,
 * so a stay can have one gift of each kind. The outcome is a numeric status, and freeHrTill comes
 * only with a granted one.
 */
import dayjs from 'dayjs'
import { numberOf, textOf, type Fields } from '../../core/bodies'
import { findMallId } from '../../world/carParks'
import type { Member } from '../../world/members'
import type { ParkedCar } from '../../world/parkedCars'
import { findParkingGift } from '../../world/parkingGifts'
import { balanceOf, spendPoints } from '../../world/points'
import { amountOf } from '../../world/receipts'
import type { World } from '../../world/world'

const results = { done: 0, duplicate: 2, badInput: 4, refused: 5, notParked: 6, cameTooEarly: 7 }

const MINUTES_OF_AN_HOUR = 60
/** Cars that have been parked for more hours get nothing more. */
const LATEST_HOUR = 8

/** The reason why a car can't get free hours now; undefined if it can. */
function findProblem(car: ParkedCar | undefined, fields: Fields): number | undefined {
  if (!car || car.carParkId !== numberOf(fields, 'carParkId')) return results.notParked
  // The difference is cut to whole hours: a stay of 7 hours 59 minutes counts as 7 and passes, one
  // of 8 hours is refused.
  return dayjs().diff(car.enteredAt, 'hour') >= LATEST_HOUR ? results.cameTooEarly : undefined
}

function grant({ enteredAt, receiptMinutes, pointMinutes }: ParkedCar) {
  // Both kinds of free time count from the entry, not from now: a car that entered at 10:00 with
  // 60 minutes of each kind is free till 12:00.
  const end = dayjs(enteredAt).add(receiptMinutes + pointMinutes, 'minute')
  return { status: results.done, freeHrTill: end.format('YYYY-MM-DD HH:mm') }
}

/** Exchanges points for free hours, once for each stay. */
export function reserveForPoints(
  world: World,
  member: Member,
  car: ParkedCar | undefined,
  fields: Fields,
) {
  const status = findProblem(car, fields)
  // No problem has the code 0, so any truthy status ends the request. A missing car has already
  // got notParked; testing it here narrows the type.
  if (!car || status) return { status }
  const gift = findParkingGift(car.carParkId, numberOf(fields, 'giftId'))
  // An unknown gift has no kind and fails the same comparison as a gift of the wrong kind.
  if (gift?.kind !== 'B' || numberOf(fields, 'qty') !== 1) return { status: results.badInput }
  if (car.pointMinutes > 0) return { status: results.duplicate }
  if (balanceOf(member) < gift.points) return { status: results.refused }
  const mallId = findMallId(car.carParkId)
  spendPoints(member, { action: 'R', points: gift.points, mallId, title: gift.name }, world)
  car.pointMinutes = gift.hours * MINUTES_OF_AN_HOUR
  return grant(car)
}

/** Gives free hours for today's spending in the mall, once for each receipt and stay. */
export function reserveForSpending(
  world: World,
  { memberId }: Member,
  car: ParkedCar | undefined,
  fields: Fields,
) {
  const status = findProblem(car, fields)
  if (!car || status) return { status }
  const gift = findParkingGift(car.carParkId, numberOf(fields, 'giftId'))
  const ids: unknown = fields.spendingTransactionIdList
  const today = dayjs().format('YYYY-MM-DD')
  const isAsked = Array.isArray(ids) && ids.length > 0
  if (gift?.kind !== 'S' || !isAsked || textOf(fields, 'transactionDate') !== today) {
    return { status: results.badInput }
  }
  if (car.receiptMinutes > 0) return { status: results.duplicate }

  // As strings, 12 and '12' are the same id, and repeated ids count once. The size is compared
  // with the number of receipts found below.
  const wanted = new Set(ids.map(String))
  const receipts = world.receipts.filter(
    receipt =>
      receipt.memberId === memberId &&
      receipt.mallId === findMallId(car.carParkId) &&
      receipt.status === 'A' &&
      receipt.transactionDate === today &&
      wanted.has(String(receipt.spendingTransactionId)),
  )
  if (receipts.some(({ hasPaidParking }) => hasPaidParking)) return { status: results.duplicate }
  const spending = receipts.reduce((sum, receipt) => sum + amountOf(receipt), 0)
  // Fewer receipts than ids means that at least one isn't this member's, is from another mall or
  // day, or lacks status 'A'. Then the whole request is refused, even if the others reach the
  // required sum.
  if (receipts.length < wanted.size || spending < gift.spending) return { status: results.refused }
  // Receipts are marked only after all checks, so a refused request leaves them usable for another
  // try.
  receipts.forEach(receipt => (receipt.hasPaidParking = true))
  car.receiptMinutes = gift.hours * MINUTES_OF_AN_HOUR
  return grant(car)
}
