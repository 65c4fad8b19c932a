import dayjs from 'dayjs'
import { localDatabase } from '@/core/database/localDatabase'
import type { Records } from '@/core/database/records'
import { logFailure } from '@/core/reports/reportFailure'
import { DINING_RECORD_TYPE_BOOKING, DINING_RECORD_TYPE_TICKET } from '@/core/settings/constants'
import { createDateObjFromString } from '@/core/values/dateWindows'

type Ticket = Records['DiningTicket']
type Booking = Records['DiningBookingReservation']
export type DiningRecord = Ticket | Booking

/** The member's records of the restaurants are of interest for as long after their time. */
const WINDOW_HOURS = 12
const RECENT_COUNT = 10

const windowStart = () => dayjs().subtract(WINDOW_HOURS, 'hour').valueOf()

export const isTicket = (record: DiningRecord): record is Ticket =>
  record.type === DINING_RECORD_TYPE_TICKET
export const isBooking = (record: DiningRecord): record is Booking =>
  record.type === DINING_RECORD_TYPE_BOOKING

/** When a ticket was taken, or for when a table is booked. */
function timeOf(record: DiningRecord): number {
  const time = isBooking(record)
    ? createDateObjFromString(`${record.revDate} ${record.revTime}`, 'YYYY/MM/DD HH:mm')
    : record.createdTime
  return time?.getTime() ?? NaN
}

const latestFirst = <Record extends DiningRecord>(records: readonly Record[]) =>
  [...records].sort((one, other) => timeOf(other) - timeOf(one))

function removeOld(name: 'DiningTicket' | 'DiningBookingReservation') {
  const database = localDatabase.current()
  const recent = latestFirst<DiningRecord>(database.objects(name)).slice(0, RECENT_COUNT)
  const start = windowStart()
  const isOld = (record: DiningRecord) => timeOf(record) < start && !recent.includes(record)
  const old = database.objects(name).filter(isOld)
  if (old.length > 0) database.write(() => old.delete())
}

/** The queue tickets and table bookings, of which the phone alone knows that they are the member's. */
export const DiningReservationHelper = {
  /** Those of the last hours and to come, the latest first. */
  fetchReservationDataForMyRecord(): DiningRecord[] {
    try {
      const database = localDatabase.current()
      const all = [
        ...database.objects('DiningTicket'),
        ...database.objects('DiningBookingReservation'),
      ]
      const start = windowStart()
      return latestFirst(all.filter(record => !record.isDeleted && timeOf(record) > start))
    } catch (error) {
      logFailure('The records of restaurants were not read')(error)
      return []
    }
  },
  /** Forgets those that are over, but for the ten latest of the kind. */
  removeOldMyRecords(kind: string = DINING_RECORD_TYPE_TICKET) {
    removeOld(kind === DINING_RECORD_TYPE_TICKET ? 'DiningTicket' : 'DiningBookingReservation')
  },
}
