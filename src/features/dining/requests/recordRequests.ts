import type { Records } from '@/core/database/records'
import type { LongLanguageCode } from '@/core/language/languageCodes'
import { logFailure } from '@/core/reports/reportFailure'
import { DINING_RECORD_TYPE_BOOKING, DINING_RECORD_TYPE_TICKET } from '@/core/settings/constants'
import { readEntries, toWholeNumber } from '@/core/values/fileValues'
import { shopsOfMall } from '@/features/malls/records/shopStore'
import { diningService } from '../partner/diningService'
import type { PickupOrderStatus, PickupRestaurant } from '../partner/partnerReplies'
import { isPickupRefused } from '../partner/refusals'
import { DiningDBHelper } from '../records/diningDBHelper'
import { DiningReservationHelper, isBooking, isTicket } from '../records/diningReservationHelper'
import type { MyRecords } from '../state/diningState'
import { isBookingCancelled } from '../texts/bookingStatus'

/** Whoever reads of a restaurant wants its name, also in a mall that was never looked at. */
async function loadMissingShops(mallIds: readonly number[]) {
  const missing = [...new Set(mallIds)].filter(id => shopsOfMall(id).length === 0)
  const loading = missing.map(DiningDBHelper.fetchDiningData)
  await Promise.all(loading).catch(logFailure('Restaurants stay without their names'))
}

/** `getKnown` tells what the app knows of the bookings at the moment. */
export async function loadMyRecords(
  getKnown: () => MyRecords['bookingDetails'],
): Promise<MyRecords> {
  const before = getKnown()
  const records = DiningReservationHelper.fetchReservationDataForMyRecord()
  const [ticketDetails, bookingDetails] = await Promise.all([
    diningService.getQueueDetails(records.filter(isTicket)),
    diningService.getBookingDetails(records.filter(isBooking)),
    loadMissingShops(records.map(({ mall_id }) => mall_id)),
  ])
  // One restaurant may be slow, and another's answer older than a cancellation that came meanwhile.
  const cancelled = Object.entries(getKnown()).filter(
    ([key, booking]) => booking !== before[key] && isBookingCancelled(booking),
  )
  return {
    myRecords: records,
    ticketDetails,
    bookingDetails: { ...bookingDetails, ...Object.fromEntries(cancelled) },
  }
}

/** How a booking stands: nothing where the restaurant does not answer, null where it has no partner. */
export async function loadLiveBooking(booking: Records['DiningBookingReservation']) {
  const details = await diningService.getBookingDetails([booking])
  return { bookingDetail: details[`${booking.mall_id}_${booking.revId}`] }
}

export function removeOldRecords() {
  try {
    DiningReservationHelper.removeOldMyRecords(DINING_RECORD_TYPE_TICKET)
    DiningReservationHelper.removeOldMyRecords(DINING_RECORD_TYPE_BOOKING)
  } catch (error) {
    logFailure('Error when removing old my records')(error)
  }
}

export async function loadPickupList(mallId: number) {
  const list = await diningService.getPickupData(mallId)
  return { mallId, restaurants: readEntries<PickupRestaurant>(list, one => Boolean(one.shopId)) }
}

export const { getPickupRecordsData, getPickupDetailData } = diningService

export async function loadOrderStatus(token: string, mallId: string, lang: LongLanguageCode) {
  const reply = await diningService.getPickupRealTimeOrderStatus(token, mallId, lang)
  if (isPickupRefused(reply)) throw new Error(reply.errorMessage)
  const orders = readEntries<PickupOrderStatus>(reply.content, ({ shopId }) => Boolean(shopId))
  await loadMissingShops(orders.map(order => toWholeNumber(order.mallId)))
  return orders
}
