import dayjs from 'dayjs'
import { localDatabase } from '@/core/database/localDatabase'
import type { Records } from '@/core/database/records'
import { logFailure } from '@/core/reports/reportFailure'
import { createDateObjFromString } from '@/core/values/dateWindows'
import { toText, toWholeNumber } from '@/core/values/fileValues'
import { generateUUID } from '@/core/values/formatting'

export const DINING_RECORD_TYPE_TICKET = 'ticket'
export const DINING_RECORD_TYPE_BOOKING = 'booking'

type Ticket = Records['DiningTicket']
type Booking = Records['DiningBookingReservation']
export type DiningRecord = Ticket | Booking

/** A record with the values of forms and of the partner: numbers may be texts, or missing. */
type Given<Record> = { [Field in keyof Record]?: Record[Field] | string | number }

/** How long records are shown after their time. */
const WINDOW_HOURS = 12
const RECENT_COUNT = 10

const windowStart = () => dayjs().subtract(WINDOW_HOURS, 'hour').valueOf()

export const isTicket = (record: DiningRecord): record is Ticket =>
  record.type === DINING_RECORD_TYPE_TICKET
export const isBooking = (record: DiningRecord): record is Booking =>
  record.type === DINING_RECORD_TYPE_BOOKING

/** When a ticket was taken, or the time of a booking. */
function timeOf(record: DiningRecord): number {
  const time = isBooking(record)
    ? createDateObjFromString(`${record.revDate} ${record.revTime}`, 'YYYY/MM/DD HH:mm')
    : record.createdTime
  return time?.getTime() ?? NaN
}

const createdAt = ({ createdTime }: DiningRecord) => createdTime?.getTime() ?? 0

const latestFirst = <Record extends DiningRecord>(records: readonly Record[]) =>
  [...records].sort((one, other) => timeOf(other) - timeOf(one))

const newest = (records: readonly DiningRecord[]) =>
  records.reduce<DiningRecord | null>(
    (found, record) => (found && createdAt(found) >= createdAt(record) ? found : record),
    null,
  )

const allTickets = () => localDatabase.current().objects('DiningTicket')
const allBookings = () => localDatabase.current().objects('DiningBookingReservation')

function inWindow<Record extends DiningRecord>(records: readonly Record[]): Record[] {
  const start = windowStart()
  return records.filter(record => !record.isDeleted && timeOf(record) > start)
}

function removeOld(name: 'DiningTicket' | 'DiningBookingReservation') {
  const database = localDatabase.current()
  const recent = latestFirst<DiningRecord>(database.objects(name)).slice(0, RECENT_COUNT)
  const start = windowStart()
  const isOld = (record: DiningRecord) => timeOf(record) < start && !recent.includes(record)
  const old = database.objects(name).filter(isOld)
  if (old.length > 0) database.write(() => old.delete())
}

/** The restaurant has accepted the guest, so the record must be kept even with missing or invalid values. */
const toNumber = (value: unknown) => toWholeNumber(value) || 0
const toTicketType = (value: unknown) => toWholeNumber(value) || 1

const readPlaceAndGuest = (given: Given<Ticket> | Given<Booking>) => ({
  mall_id: toNumber(given.mall_id),
  shop_id: toNumber(given.shop_id),
  phase_id: toNumber(given.phase_id),
  ticket_type: toTicketType(given.ticket_type),
  rId: toNumber(given.rId),
  alertType: toNumber(given.alertType),
  noOfPeople: toNumber(given.noOfPeople),
  title: toNumber(given.title),
  name: toText(given.name),
  phoneNum: toText(given.phoneNum),
  createdTime: toTime(given.createdTime),
  updatedTime: toTime(given.updatedTime),
})

const toTime = (value: unknown) => (value instanceof Date ? value : null)

function save(change: () => void) {
  try {
    localDatabase.current().write(change)
  } catch (error) {
    logFailure('A record of a restaurant was not stored')(error)
  }
}

/** The queue tickets and bookings. Only the phone knows that they are the member's. */
export const DiningReservationHelper = {
  /** Stores a ticket; it replaces one with the same `qId`. */
  saveDiningTicket(given: Given<Ticket>) {
    save(() => {
      const database = localDatabase.current()
      const qId = toWholeNumber(given.qId)
      database.upsert('DiningTicket', {
        ...readPlaceAndGuest(given),
        id: database.objectForPrimaryKey('DiningTicket', qId)?.id ?? generateUUID(),
        qId,
        type: DINING_RECORD_TYPE_TICKET,
        currentQueue: toText(given.currentQueue),
        myQueue: toText(given.myQueue),
        exceedNo: toNumber(given.exceedNo),
        expired: given.expired === true,
        suspendEn: toText(given.suspendEn),
        suspendZht: toText(given.suspendZht),
        suspendZhs: toText(given.suspendZhs),
      })
    })
  },
  /** Stores a booking; it replaces the same one. Booking numbers are only unique within a mall. */
  saveBookingDetail(given: Given<Booking>) {
    save(() => {
      const place = readPlaceAndGuest(given)
      const revId = toWholeNumber(given.revId)
      const [stored] = allBookings().filter({ revId, mall_id: place.mall_id })
      localDatabase.current().upsert('DiningBookingReservation', {
        ...place,
        id: stored?.id ?? generateUUID(),
        revId,
        type: DINING_RECORD_TYPE_BOOKING,
        preference: toText(given.preference),
        purpose: toText(given.purpose),
        sp_dishes: toText(given.sp_dishes) || '[]',
        time: toText(given.time),
        revTime: toText(given.revTime),
        revDate: toText(given.revDate),
      })
    })
  },

  getDiningTicketsForMyRecent: (): Ticket[] => latestFirst(allTickets()).slice(0, RECENT_COUNT),
  getBookingInfoForMyRecent: (): Booking[] => latestFirst(allBookings()).slice(0, RECENT_COUNT),
  /** The record that was created last, whatever its time, as it has the guest's latest data. */
  getLatestDiningSubmitRecord: (): DiningRecord | null =>
    newest([...allBookings(), ...allTickets()]),

  /** Records of the last hours and of the future, the latest first. */
  fetchReservationDataForMyRecord(): DiningRecord[] {
    try {
      return latestFirst(inWindow<DiningRecord>([...allTickets(), ...allBookings()]))
    } catch (error) {
      logFailure('The records of restaurants were not read')(error)
      return []
    }
  },
  hasMyTickets: (): boolean => inWindow(allTickets()).length > 0,
  getTicketsAtRestaurant: (mallId: number, restaurantId: number): Ticket[] =>
    inWindow(allTickets().filter({ mall_id: mallId, rId: restaurantId })),
  getBookingAtRestaurantForTimeSlot(
    mallId: number,
    restaurantId: number,
    revDate: string,
    revTime: string,
  ): Booking[] {
    const slot = { mall_id: mallId, rId: restaurantId, revDate, revTime }
    return inWindow(allBookings().filter(slot))
  },

  getQueueById: (qId: number): Ticket | null =>
    localDatabase.current().objectForPrimaryKey('DiningTicket', qId),
  removeQueueById(qId: number) {
    save(() => localDatabase.current().delete('DiningTicket', qId))
  },
  /** Deletes old records, except the ten latest of each kind. */
  removeOldMyRecords(kind: string = DINING_RECORD_TYPE_TICKET) {
    removeOld(kind === DINING_RECORD_TYPE_TICKET ? 'DiningTicket' : 'DiningBookingReservation')
  },
}
