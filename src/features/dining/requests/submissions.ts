import type { Records } from '@/core/database/records'
import type { TextKey } from '@/core/language/i18n'
import { NotificationService } from '@/core/push/notificationService'
import { logFailure } from '@/core/reports/reportFailure'
import { isAnswerLost } from '@/core/requests/requestFailure'
import { DINING_BOOK_TABLE_SCREEN, DINING_TICKET_NOW_SCREEN } from '@/core/settings/constants'
import { toText } from '@/core/values/fileValues'
import { diningService } from '@/features/malls/partner/diningService'
import type {
  BookingReply,
  CancelReply,
  TicketReply,
} from '@/features/malls/partner/partnerReplies'
import type { BookingRequest, TicketRequest } from '@/features/malls/partner/partnerRequests'
import { toPartnerTexts } from '@/features/malls/partner/partnerTexts'
import { isBookingRefused, isTicketRefused } from '@/features/malls/partner/refusals'
import { DiningReservationHelper } from '../records/diningReservationHelper'
import type { bookingCancel, bookingCheck, bookingTimes } from '../state/bookingActions'
import type { queueDetail, ticketSubmission } from '../state/queueActions'
import { isBookingCancelled } from '../texts/bookingStatus'

type PayloadOf<Create extends (...args: never[]) => { payload: unknown }> =
  ReturnType<Create>['payload']

/** The restaurant's mall has no partner where there is no reply at all. */
function requireReply<Reply>(reply: Reply | null, trouble: string): Reply {
  if (reply === null) throw new Error(trouble)
  return reply
}

/**
 * Stands in for an answer that was lost. No call can tell whether the restaurant has noted the guest, who
 * reads so in the place of its refusal.
 */
const unlessRefused =
  <Stem extends string>(stem: Stem, key: TextKey) =>
  (failure: unknown) => {
    if (isAnswerLost(failure)) return toPartnerTexts(stem, key)
    throw failure
  }

/**
 * The member has the ticket or the table by now. Without a reminder it is worth as much, so nobody
 * waits for one, or hears of one that fails.
 */
async function askForReminder(register: (token: string | null) => Promise<{ status: string }>) {
  const trouble = 'No reminder will come from the restaurant'
  try {
    const { status } = await register(await NotificationService.getDeviceToken())
    if (status !== 'S000') logFailure(trouble)(status)
  } catch (error) {
    logFailure(trouble)(error)
  }
}

export async function fetchQueueDetail(place: PayloadOf<typeof queueDetail.request>) {
  const { selectedMall, phaseId, ticketType, selectedRestId } = place
  const { getDiningDetail } = diningService
  return requireReply(
    await getDiningDetail(
      selectedMall,
      phaseId,
      ticketType,
      selectedRestId,
      DINING_TICKET_NOW_SCREEN,
    ),
    'Error getting ticket detail',
  )
}

export function checkTicket(mallId: number, restaurantId: number) {
  const [ticket] = DiningReservationHelper.getTicketsAtRestaurant(mallId, restaurantId)
  return { hasDuplicatedTicket: ticket !== undefined, currentQueueId: ticket?.qId ?? null }
}

const toLocalTicket = (reply: TicketReply, ticket: TicketRequest) => ({
  ...reply,
  mall_id: ticket.mallId,
  shop_id: ticket.shopId,
  phase_id: ticket.phaseId,
  ticket_type: ticket.ticketType,
  alertType: ticket.alertType,
  expired: false,
  noOfPeople: ticket.ppl,
  phoneNum: ticket.phone,
  rId: ticket.rId,
  createdTime: new Date(),
  updatedTime: new Date(),
  title: ticket.title,
  name: ticket.name,
})

export async function submitTicket({
  params,
  shouldCancelCurrentQueue,
  currentQueueId,
}: PayloadOf<typeof ticketSubmission.request>): Promise<TicketReply> {
  const reply: TicketReply = requireReply(
    await diningService
      .submitDiningTicket(params)
      .catch(unlessRefused('suspend', 'txt_dining_ticket_unknown')),
    'Error submitting ticket',
  )
  if (isTicketRefused(reply)) return reply
  const { qId = 0 } = reply
  DiningReservationHelper.saveDiningTicket(toLocalTicket(reply, params))
  // The partner may answer with the ticket that the member holds already.
  if (shouldCancelCurrentQueue && currentQueueId !== null && currentQueueId !== Number(qId)) {
    DiningReservationHelper.removeQueueById(currentQueueId)
  }
  if (params.alertType === 1) {
    const { language, mallId, phone: phoneNo, rId, remind, phaseId } = params
    void askForReminder(token =>
      NotificationService.registerTicketNowPushNotifications({
        language,
        mallId,
        phoneNo,
        rId,
        qId,
        token,
        queue: toText(reply.myQueue),
        remind,
        phaseId,
      }),
    )
  }
  return reply
}

export async function fetchBookingDetail(place: PayloadOf<typeof queueDetail.request>) {
  const { selectedMall, phaseId, ticketType, selectedRestId } = place
  const { getDiningDetail } = diningService
  return requireReply(
    await getDiningDetail(
      selectedMall,
      phaseId,
      ticketType,
      selectedRestId,
      DINING_BOOK_TABLE_SCREEN,
    ),
    'Error getting book table detail',
  )
}

export async function fetchBookingTimes(day: PayloadOf<typeof bookingTimes.request>) {
  const { mallId, phaseId, ticketType, rId, revDate } = day
  return requireReply(
    await diningService.fetchBookingRevTime(mallId, phaseId, ticketType, rId, revDate),
    'Error getting booking reservation time',
  )
}

/** A booking counts only where the restaurant says that it stands. */
export async function checkBooking(slot: PayloadOf<typeof bookingCheck.request>) {
  const { mallId, restaurantId, bookingDate, bookingTime } = slot
  const bookings = DiningReservationHelper.getBookingAtRestaurantForTimeSlot(
    mallId,
    restaurantId,
    bookingDate,
    bookingTime,
  )
  const details = await diningService.getBookingDetails(bookings)
  const isActive = ({ revId }: Records['DiningBookingReservation']) => {
    const live = details[`${mallId}_${revId}`]
    return Boolean(live) && !isBookingCancelled(live)
  }
  return { hasDuplicatedBooking: bookings.some(isActive) }
}

const toLocalBooking = (reply: BookingReply, booking: BookingRequest) => ({
  revId: reply.revId,
  time: reply.time,
  mall_id: booking.mallId,
  shop_id: booking.shop_id,
  phase_id: booking.phase_id,
  ticket_type: booking.ticket_type,
  preference: booking.p_id,
  purpose: booking.pp_id,
  sp_dishes: JSON.stringify(booking.sp_dishes),
  title: booking.title,
  name: booking.name,
  phoneNum: booking.phone,
  noOfPeople: booking.ppl,
  revTime: booking.rev_time,
  revDate: booking.rev_date,
  createdTime: new Date(),
  updatedTime: new Date(),
  rId: booking.r_id,
  alertType: booking.alertType,
})

export async function submitBooking(params: BookingRequest): Promise<BookingReply> {
  const reply: BookingReply = requireReply(
    await diningService
      .submitDiningBooking(params)
      .catch(unlessRefused('reject', 'txt_dining_booking_unknown')),
    'Error submitting booking',
  )
  if (isBookingRefused(reply)) return reply
  const { revId = 0 } = reply
  DiningReservationHelper.saveBookingDetail(toLocalBooking(reply, params))
  if (params.alertType === 1) {
    void askForReminder(token =>
      NotificationService.registerTableBookingPushNotifications({
        language: params.language,
        revId,
        mallId: params.mallId,
        phoneNo: params.phone,
        shopId: params.shop_id,
        rId: params.r_id,
        token,
        phaseId: params.phase_id,
        revDate: params.rev_date.replaceAll('/', '-'),
        revTime: params.rev_time,
        pid: params.p_id,
        ppid: params.pp_id,
      }),
    )
  }
  return reply
}

type BookingToCancel = PayloadOf<typeof bookingCancel.request>

/** The booking itself shows whether it was cancelled, where the answer to that was lost. */
async function findCancellation(
  { mallId, phaseId, ticketType, rId, revId }: BookingToCancel,
  failure: unknown,
): Promise<CancelReply> {
  const failed = toPartnerTexts('error', 'txt_dining_submit_failed')
  if (!isAnswerLost(failure)) return failed
  const booking = { mall_id: mallId, phase_id: phaseId, ticket_type: ticketType, rId, revId }
  const { [`${mallId}_${revId}`]: live } = await diningService.getBookingDetails([booking])
  if (isBookingCancelled(live)) return {}
  return live ? failed : toPartnerTexts('error', 'txt_dining_cancel_unknown')
}

export async function cancelBooking(booking: BookingToCancel) {
  const { mallId, phaseId, ticketType, rId, revId } = booking
  return requireReply(
    await diningService
      .cancelBooking(mallId, phaseId, ticketType, rId, revId)
      .catch((failure: unknown) => findCancellation(booking, failure)),
    'Error cancelling booking',
  )
}
