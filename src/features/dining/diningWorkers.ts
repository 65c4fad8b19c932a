import { requestWorker } from '@/core/requestWorker'
import { DINING_RECORD_TYPE_BOOKING, DINING_RECORD_TYPE_TICKET } from '@/core/settings/constants'
import { readEntries } from '@/core/values/fileValues'
import { worker } from '@/core/workers'
import { actionCreators, myRecords, pickupOrderStatus } from './diningActions'
import type { MyRecords, PickupOrderStatus } from './diningReducer'

// Both are more than the start may load.
const loadHelper = () => import('./records/diningReservationHelper')
const loadService = async () => (await import('./diningService')).diningService

async function loadMyRecords(): Promise<MyRecords> {
  const { DiningReservationHelper, isBooking, isTicket } = await loadHelper()
  const records = DiningReservationHelper.fetchReservationDataForMyRecord()
  const service = await loadService()
  const [ticketDetails, bookingDetails] = await Promise.all([
    service.getQueueDetails(records.filter(isTicket)),
    service.getBookingDetails(records.filter(isBooking)),
  ])
  return { myRecords: records, ticketDetails, bookingDetails }
}

async function loadOrderStatus({ payload }: ReturnType<typeof pickupOrderStatus.request>) {
  const { token, mallId, lang } = payload
  const service = await loadService()
  const reply = await service.getPickupRealTimeOrderStatus(token, mallId, lang)
  if (reply.errorCode !== '0000') throw new Error(reply.errorMessage)
  return readEntries<PickupOrderStatus>(reply.content, ({ shopId }) => Boolean(shopId))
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
