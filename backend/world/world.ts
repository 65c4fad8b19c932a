import { createCards, type Card, type CardSession } from './cards'
import { createEnrolments, type Enrolment } from './enrolments'
import { createMealOrders, type MealOrder } from './mealOrders'
import { createMembers, type Member } from './members'
import { createMessages, type InboxMessage } from './messages'
import {
  createArrivals,
  createParkedCars,
  createPlates,
  moveCars,
  type Arrival,
  type ParkedCar,
  type Plate,
} from './parkedCars'
import type { Payment } from './payments'
import { createMovements, type PointMovement } from './points'
import { checkReceipts, createReceipts, type Receipt } from './receipts'
import { createRedemptions, type Redemption } from './redemptions'
import type { Store } from './stores'
import type { QueueTicket, TableBooking } from './tables'

/** An e-mail to a member, which is only stored here. */
type Mail = { to: string; text: string }

/** A QR code with which a member pays or uses a coupon: a shop scans it once, or it expires. */
export type ShownCode = {
  memberId: string
  shownAt: number
  /** An amount in point dollars, or otherwise a coupon. */
  amount?: number
  redemptionId?: string
  /** When and where it was scanned. */
  use?: { date: string; store: Store }
  isExpired?: boolean
}

/** The state that calls can change; everything else in the sample world is constant. */
export type World = {
  /** Everything that changes by itself is counted from this time. */
  startedAt: number
  members: Member[]
  /** The newest first, like the enrolments, redemptions and messages. */
  movements: PointMovement[]
  enrolments: Enrolment[]
  redemptions: Redemption[]
  /** The codes that members have shown in shops, by their one-time token. */
  shownCodes: Map<string, ShownCode>
  cards: Card[]
  /** The newest first. */
  payments: Payment[]
  mealOrders: Map<string, MealOrder>
  /** The food orders that members have given up, by their reference. */
  cancelledOrders: Set<string>
  plates: Plate[]
  parkedCars: ParkedCar[]
  arrivals: Arrival[]
  /** The numbers of the unpaid parking fees that were paid later. */
  paidReceipts: Set<string>
  /** In the order of their creation, like the bookings. */
  queueTickets: QueueTicket[]
  tableBookings: TableBooking[]
  /** The members who are just registering a card, by their session. */
  cardSessions: Map<string, CardSession>
  /** The members without automatic payment of parking fees. */
  withoutAutopay: Set<string>
  /** The newest first. */
  receipts: Receipt[]
  /** For each job to recognise a picture, the time when it started. */
  readings: Map<string, number>
  messages: InboxMessage[]
  /** The member tokens of the phones that receive the members' messages. */
  pushLogins: Set<string>
  mails: Mail[]
  /** Uploaded pictures by their path. */
  uploads: Map<string, { bytes: Buffer; mimetype: string }>
  /** The mall-content service's tokens, each with its member's id. */
  verifyTokens: Map<string, string>
  /** The campaign sites' page tokens, each with its member's id. */
  pageTokens: Map<string, string>
  /** The sessions of partner apps, each with its member's id. */
  partnerSessions: Map<string, string>
}

export function createWorld(): World {
  const members = createMembers()
  const startedAt = Date.now()
  return {
    startedAt,
    members,
    movements: createMovements(members),
    enrolments: createEnrolments(),
    redemptions: createRedemptions(),
    shownCodes: new Map(),
    cards: createCards(),
    payments: [],
    mealOrders: createMealOrders(startedAt),
    cancelledOrders: new Set(),
    plates: createPlates(),
    parkedCars: createParkedCars(startedAt),
    arrivals: createArrivals(startedAt),
    paidReceipts: new Set(),
    queueTickets: [],
    tableBookings: [],
    cardSessions: new Map(),
    withoutAutopay: new Set(),
    receipts: createReceipts(),
    readings: new Map(),
    messages: createMessages(),
    pushLogins: new Set(),
    mails: [],
    uploads: new Map(),
    verifyTokens: new Map(),
    pageTokens: new Map(),
    partnerSessions: new Map(),
  }
}

/** Updates everything that changes by itself: cars arrive and leave, and receipts are checked. */
export function moveOn(world: World): void {
  const now = Date.now()
  moveCars(world, now)
  checkReceipts(world, now)
}

export function findMember({ members }: World, memberId: string): Member | undefined {
  return members.find(member => member.memberId === memberId)
}
