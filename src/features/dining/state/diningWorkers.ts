import { logFailure } from '@/core/reports/reportFailure'
import { requestWorker } from '@/core/requestWorker'
import { DINING_RECORD_TYPE_BOOKING, DINING_RECORD_TYPE_TICKET } from '@/core/settings/constants'
import { readEntries, toWholeNumber } from '@/core/values/fileValues'
import { worker } from '@/core/workers'
import { actionCreators, myRecords, pickupOrderStatus } from './diningActions'
import type { MyRecords, PickupOrderStatus } from './diningReducer'

// Both are more than the start may load.
const loadHelper = () => import('../records/diningReservationHelper')
const loadService = async () => (await import('../partner/diningService')).diningService

/** Whoever reads of a restaurant wants its name, also in a mall that was never looked at. */
async function loadMissingShops(mallIds: readonly number[]) {
  const { shopsOfMall } = await import('@/features/malls/records/shopStore')
  const { DiningDBHelper } = await import('../records/diningDBHelper')
  const missing = [...new Set(mallIds)].filter(id => shopsOfMall(id).length === 0)
  const loading = missing.map(DiningDBHelper.fetchDiningData)
  await Promise.all(loading).catch(logFailure('Restaurants stay without their names'))
}

async function loadMyRecords(): Promise<MyRecords> {
  const { DiningReservationHelper, isBooking, isTicket } = await loadHelper()
  const records = DiningReservationHelper.fetchReservationDataForMyRecord()
  const service = await loadService()
  const [ticketDetails, bookingDetails] = await Promise.all([
    service.getQueueDetails(records.filter(isTicket)),
    service.getBookingDetails(records.filter(isBooking)),
    loadMissingShops(records.map(({ mall_id }) => mall_id)),
  ])
  return { myRecords: records, ticketDetails, bookingDetails }
}

async function loadOrderStatus({ payload }: ReturnType<typeof pickupOrderStatus.request>) {
  const { token, mallId, lang } = payload
  const service = await loadService()
  const reply = await service.getPickupRealTimeOrderStatus(token, mallId, lang)
  if (reply.errorCode !== '0000') throw new Error(reply.errorMessage)
  const orders = readEntries<PickupOrderStatus>(reply.content, ({ shopId }) => Boolean(shopId))
  await loadMissingShops(orders.map(order => toWholeNumber(order.mallId)))
  return orders
}

export const diningWorkers = [
  requestWorker(myRecords, loadMyRecords),
  worker(actionCreators.removeOldRecords, async () => {
    const { DiningReservationHelper } = await loadHelper()
    DiningReservationHelper.removeOldMyRecords(DINING_RECORD_TYPE_TICKET)
    DiningReservationHelper.removeOldMyRecords(DINING_RECORD_TYPE_BOOKING)
  }),
  requestWorker(pickupOrderStatus, loadOrderStatus),
]
