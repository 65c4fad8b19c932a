import { toPartnerDay } from './partnerTime'

/** The queues of each restaurant, one for each size of party. */
export const queueGroups = [
  { letter: 'A', smallest: 1, largest: 2, firstCalled: 45 },
  { letter: 'B', smallest: 3, largest: 4, firstCalled: 20 },
  { letter: 'C', smallest: 5, largest: 8, firstCalled: 7 },
] as const

type QueueGroup = (typeof queueGroups)[number]

export type QueueTicket = { id: number; restaurantId: number; group: QueueGroup; number: number }

/** A table that a member has booked. */
export type TableBooking = {
  id: number
  restaurantId: number
  date: string
  time: string
  guests: number
  title: string
  name: string
  phone: string
  dishes: { sdId: number; sdEn: string; sdQty: number }[]
  bookedAt: number
  isCancelled: boolean
}

export const LARGEST_PARTY = 8

/** The next number is called every minute. */
const CALL_MS = 60_000
/** The number of guests who are always waiting already. */
const WAITING = 8
/** Bookings are confirmed after this time. */
const CONFIRM_MS = 120_000

type Start = { startedAt: number }

export function findCalled({ startedAt }: Start, { firstCalled }: QueueGroup): number {
  return firstCalled + Math.floor((Date.now() - startedAt) / CALL_MS)
}

/** The time until a number is called, in milliseconds; negative if it was called already. */
export function timeUntil({ startedAt }: Start, { firstCalled }: QueueGroup, number: number) {
  return startedAt + (number - firstCalled) * CALL_MS - Date.now()
}

/** After 999 the numbers start again. */
export const toQueueNumber = ({ letter }: QueueGroup, number: number) =>
  `${letter}${String(number % 1000).padStart(3, '0')}`

/** The number that the next guest of the group gets. */
export function findNextNumber(
  world: Start & { queueTickets: QueueTicket[] },
  restaurantId: number,
  group: QueueGroup,
): number {
  const taken = world.queueTickets
    .filter(ticket => ticket.restaurantId === restaurantId && ticket.group === group)
    .map(({ number }) => number)
  return Math.max(findCalled(world, group) + WAITING, ...taken.map(number => number + 1))
}

/** In the partner's format: 0 new, 1 confirmed, -2 cancelled by the member. */
export function statusOf({ isCancelled, bookedAt }: TableBooking): 0 | 1 | -2 {
  if (isCancelled) return -2
  return Date.now() - bookedAt < CONFIRM_MS ? 0 : 1
}

const DAYS_AHEAD = 60
export const firstDay = () => toPartnerDay(Date.now())
export const lastDay = () => toPartnerDay(Date.now() + DAYS_AHEAD * 24 * 3_600_000)
