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

/** An e-mail that a member would have got. */
type Mail = { to: string; text: string }

/** A QR code with which a member pays or uses a coupon: a shop's till reads it once, or it runs out. */
export type ShownCode = {
  memberId: string
  shownAt: number
  /** In point dollars, or else the coupon. */
  amount?: number
  redemptionId?: string
  /** When and where it was read. */
  use?: { date: string; store: Store }
  isExpired?: boolean
}

/** What calls can change; everything else of the sample world is constant. */
export type World = {
  /** What moves on by itself counts from here. */
  startedAt: number
  members: Member[]
  /** Like the enrolments, the redemptions and the messages, the newest first. */
  movements: PointMovement[]
  enrolments: Enrolment[]
  redemptions: Redemption[]
  /** The codes that members have shown to shops, by their one-time token. */
  shownCodes: Map<string, ShownCode>
  cards: Card[]
  /** Like these, the newest first. */
  payments: Payment[]
  mealOrders: Map<string, MealOrder>
  /** The food orders that members have given up, by their reference. */
  cancelledOrders: Set<string>
  plates: Plate[]
  parkedCars: ParkedCar[]
  arrivals: Arrival[]
  /** The numbers of the outstanding parking fees that were paid. */
  paidReceipts: Set<string>
  /** In the order in which they were taken, like the tables. */
  queueTickets: QueueTicket[]
  tableBookings: TableBooking[]
  /** The members who register a card right now, by their session. */
  cardSessions: Map<string, CardSession>
  /** The members whose parking fees are not paid by themselves. */
  withoutAutopay: Set<string>
  /** The newest first. */
  receipts: Receipt[]
  /** When each picture was handed to the service that reads receipts, by the job's id. */
  readings: Map<string, number>
  messages: InboxMessage[]
  /** The member tokens of the phones that get the members' messages. */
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

/** What happens by itself: cars come and go, and somebody looks at the receipts. */
export function moveOn(world: World): void {
  const now = Date.now()
  moveCars(world, now)
  checkReceipts(world, now)
}

export function findMember({ members }: World, memberId: string): Member | undefined {
  return members.find(member => member.memberId === memberId)
}
