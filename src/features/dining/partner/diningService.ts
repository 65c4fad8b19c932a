import type { Records } from '@/core/database/records'
import { memberService } from '@/core/member/memberService'
import { jsonType } from '@/core/requests/headers'
import { request } from '@/core/requests/request'
import { DINING_BOOK_TABLE_SCREEN, DINING_TICKET_NOW_SCREEN } from '@/core/settings/constants'
import type { DiningScreen } from './partnerAddresses'
import { askForStatus, askPartner, findPartnerAddress, type PartnerPlace } from './partnerCall'
import { partnerLists } from './partnerLists'
import type {
  BookingDetail,
  BookingReply,
  BookingTimes,
  CancelReply,
  LiveBooking,
  QueueDetail,
  QueueStatus,
  Status,
  TicketReply,
} from './partnerReplies'
import type { BookingRequest, OrderedDish, TicketRequest } from './partnerRequests'
import { pickupCalls } from './pickupCalls'

type Ticket = Records['DiningTicket']
type Id = number | string
type Booking = { mall_id: number; phase_id: Id; ticket_type: Id; revId: number; rId: number }

const atQueue = (mallId: number, phaseId: Id, ticketType: Id): PartnerPlace => ({
  mallId,
  phaseId,
  ticketType,
  screen: DINING_TICKET_NOW_SCREEN,
})
const atBookings = (mallId: number, phaseId: Id, ticketType: Id): PartnerPlace => ({
  ...atQueue(mallId, phaseId, ticketType),
  screen: DINING_BOOK_TABLE_SCREEN,
})

/** What became of a table or a ticket is told by the page that has asked for it. */
const silently = { isSilent: true }

/** What the kitchen has to know. */
const toPartnerDish = ({ sdId, sdEn, sdZht, sdZhs, sdQty }: OrderedDish) => ({
  sdId,
  sdEn,
  sdZht,
  sdZhs,
  sdQty,
})

function getDiningDetail(
  mallId: number,
  phaseId: Id,
  ticketType: Id,
  restaurantId: number,
  screen?: typeof DINING_TICKET_NOW_SCREEN,
): Promise<QueueDetail | null>
function getDiningDetail(
  mallId: number,
  phaseId: Id,
  ticketType: Id,
  restaurantId: number,
  screen: typeof DINING_BOOK_TABLE_SCREEN,
): Promise<BookingDetail | null>
async function getDiningDetail(
  mall_id: number,
  phaseId: Id,
  ticketType: Id,
  r_id: number,
  screen: DiningScreen = DINING_TICKET_NOW_SCREEN,
): Promise<unknown> {
  // The partner's names mislead: "booking" is the queue.
  return screen === DINING_BOOK_TABLE_SCREEN
    ? askPartner(atBookings(mall_id, phaseId, ticketType), 'get_rev_detail.ashx', { r_id, mall_id })
    : askPartner(atQueue(mall_id, phaseId, ticketType), 'get_booking.ashx', { mall_id, r_id })
}

/**
 * The client of the restaurant partner and of the meals to pick up. Calls to the partner answer with
 * null where the restaurant's mall has none. A refusal of the partner comes as a reply.
 */
export const diningService = {
  ...partnerLists,
  ...pickupCalls,
  getDiningDetail,
  async submitDiningTicket(ticket: TicketRequest): Promise<TicketReply | null> {
    const { pId, title, ppl, rId, mallId, phone, isivr, phaseId, ticketType } = ticket
    const guest = { p_id: pId, title, ppl, r_id: rId, mall_id: mallId, phone, isivr }
    return askPartner(atQueue(mallId, phaseId, ticketType), 'get_ticket.ashx', guest, silently)
  },
  async fetchBookingRevTime(
    mall_id: number,
    phaseId: Id,
    ticketType: Id,
    r_id: number,
    rev_date: string,
  ): Promise<BookingTimes | null> {
    const query = { r_id, rev_date, mall_id }
    return askPartner(atBookings(mall_id, phaseId, ticketType), 'get_rev_time.ashx', query)
  },
  async submitDiningBooking(booking: BookingRequest): Promise<BookingReply | null> {
    const { mallId, phase_id, ticket_type, sp_dishes } = booking
    const place = atBookings(mallId, phase_id, ticket_type)
    if (sp_dishes.length === 0) return askPartner(place, 'make_rev.ashx', booking, silently)
    const url = findPartnerAddress(place, 'make_rev.ashx')
    const data = { ...booking, sp_dishes: sp_dishes.map(toPartnerDish) }
    return url ? request({ method: 'POST', url, headers: jsonType, data }, silently) : null
  },
  async cancelBooking(
    mallId: number,
    phaseId: Id,
    ticketType: Id,
    r_id: number,
    rev_id: number,
  ): Promise<CancelReply | null> {
    const place = atBookings(mallId, phaseId, ticketType)
    return askPartner(place, 'cancel_rev.ashx', { r_id, rev_id }, silently)
  },

  /** By the mall's id and the ticket's `qId`, joined by "_". */
  async getQueueDetails(tickets: readonly Ticket[]): Promise<Record<string, Status<QueueStatus>>> {
    const details = tickets.map(async ({ mall_id, phase_id, ticket_type, qId }) => {
      const query = { mall_id, q_id: qId }
      const place = atQueue(mall_id, phase_id, ticket_type)
      return [`${mall_id}_${qId}`, await askForStatus<QueueStatus>(place, 'get_queue.ashx', query)]
    })
    return Object.fromEntries(await Promise.all(details)) as Record<string, Status<QueueStatus>>
  },
  /** By the mall's id and the booking's `revId`. */
  async getBookingDetails(
    bookings: readonly Booking[],
  ): Promise<Record<string, Status<LiveBooking>>> {
    const details = bookings.map(async ({ mall_id, phase_id, ticket_type, revId, rId }) => {
      const query = { rev_id: revId, mall_id, r_id: rId }
      const place = atBookings(mall_id, phase_id, ticket_type)
      return [`${mall_id}_${revId}`, await askForStatus<LiveBooking>(place, 'get_rev.ashx', query)]
    })
    return Object.fromEntries(await Promise.all(details)) as Record<string, Status<LiveBooking>>
  },

  /** The rewards of the malls' shops, in the order of the malls. */
  async getDiningRewardData(mallIds: readonly number[]) {
    return Promise.all(mallIds.map(memberService.getShopRewardList))
  },
}
