import { createCards, type Card, type CardSession } from './cards'
import { createEnrolments, type Enrolment } from './enrolments'
import { createMembers, type Member } from './members'
import { createMessages, type InboxMessage } from './messages'
import type { ParkingPayment } from './parking'
import type { Payment } from './payments'
import { createMovements, type PointMovement } from './points'
import { createRedemptions, type Redemption } from './redemptions'
import type { Store } from './stores'
import type { QueueTicket, TableBooking } from './tables'

/** A member's receipts that wait for approval. */
export type Receipt = {
  spendingTransactionId: number
  memberId: string
  mallId: number
  createDate: string
  transactionDate: string
  shopIds: number[]
  amount: number
}

/** An e-mail that a member would have got. */
export type Mail = { to: string; text: string }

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
  /** The food orders that members have given up, by their reference. */
  cancelledOrders: Set<string>
  parkingPayments: ParkingPayment[]
  /** In the order in which they were taken, like the tables. */
  queueTickets: QueueTicket[]
  tableBookings: TableBooking[]
  /** The members who register a card right now, by their session. */
  cardSessions: Map<string, CardSession>
  /** The members whose parking fees are not paid by themselves. */
  withoutAutopay: Set<string>
  receipts: Receipt[]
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
  return {
    startedAt: Date.now(),
    members,
    movements: createMovements(members),
    enrolments: createEnrolments(),
    redemptions: createRedemptions(),
    shownCodes: new Map(),
    cards: createCards(),
    payments: [],
    cancelledOrders: new Set(),
    parkingPayments: [],
    queueTickets: [],
    tableBookings: [],
    cardSessions: new Map(),
    withoutAutopay: new Set(),
    receipts: [],
    messages: createMessages(),
    pushLogins: new Set(),
    mails: [],
    uploads: new Map(),
    verifyTokens: new Map(),
    pageTokens: new Map(),
    partnerSessions: new Map(),
  }
}

export function findMember({ members }: World, memberId: string): Member | undefined {
  return members.find(member => member.memberId === memberId)
}
