import dayjs from 'dayjs'
import type { Records } from '@/core/database/records'
import { ALL_MALL } from '@/core/values/mallIds'
import type { PickupOrderStatus } from '@/features/dining/partner/partnerReplies'
import {
  type DiningRecord,
  isBooking,
  isTicket,
} from '@/features/dining/records/diningReservationHelper'
import type { MyRecords } from '@/features/dining/state/diningState'
import type { ParkedCar } from '@/features/parking/rules/parkingInfo'
import type { CarParkVacancy } from '@/features/parking/vacancies/parkingVacanciesReducer'

export const REAL_TIME_BANNER_PARKING_CAR = 'parkingCar'
export const REAL_TIME_BANNER_QUEUING = 'queuing'
export const REAL_TIME_BANNER_BOOKING = 'booking'
export const REAL_TIME_BANNER_FOOD_ORDERING = 'foodOrdering'

export const FOOD_ORDERING_STATUS_PROCESSING = 'P'
export const FOOD_ORDERING_STATUS_READY = 'R'

export type RealTimeBannerPage =
  | { type: typeof REAL_TIME_BANNER_FOOD_ORDERING; itemData: PickupOrderStatus[] }
  | { type: typeof REAL_TIME_BANNER_QUEUING; itemData: Records['DiningTicket'][] }
  | { type: typeof REAL_TIME_BANNER_PARKING_CAR; itemData: ParkedCar[] }
  | { type: typeof REAL_TIME_BANNER_BOOKING; itemData: Records['DiningBookingReservation'][] }
  | { type: 'vacancy'; itemData: CarParkVacancy[] }

type Sources = MyRecords & {
  orders: readonly PickupOrderStatus[]
  parkedCars: readonly ParkedCar[]
  vacancies: readonly CarParkVacancy[]
}

/** The most records of one type on the page for all malls. */
const MOST_OF_ALL_MALLS = 3
/** Restaurants still accept members who are this many numbers late. */
const LATE_NUMBERS = 10
const DAYS_AHEAD = 7
const CONFIRMED = 1

/** "A052" is 52; the partner writes "---" if no number has been called yet. */
const toNumber = (queueNumber: string) => Number(queueNumber.replace(/\D/g, ''))

const dayAhead = (days: number) => dayjs().add(days, 'day').format('YYYY/MM/DD')

/** Whether to show the record, unless the restaurant's answer says otherwise. */
const isDue = (record: DiningRecord) =>
  isTicket(record)
    ? /\d/.test(record.myQueue)
    : record.revDate >= dayAhead(0) && record.revDate < dayAhead(DAYS_AHEAD)

function findTickets({ myRecords, ticketDetails }: Sources) {
  return myRecords.filter(isTicket).filter(ticket => {
    const status = ticketDetails[`${ticket.mall_id}_${ticket.qId}`]
    const isCalled =
      status && toNumber(ticket.myQueue) + LATE_NUMBERS <= toNumber(status.currentQueue)
    return isDue(ticket) && status && !isCalled
  })
}

function findBookings({ myRecords, bookingDetails }: Sources) {
  const timeOf = ({ revDate, revTime }: Records['DiningBookingReservation']) => revDate + revTime
  return myRecords
    .filter(isBooking)
    .filter(booking => {
      const status = bookingDetails[`${booking.mall_id}_${booking.revId}`]?.status
      return isDue(booking) && status === CONFIRMED
    })
    .sort((one, other) => timeOf(one).localeCompare(timeOf(other)))
}

/** Whether there is a ticket or a table that may show once its restaurant has answered. */
export const hasDueRecord = (mallId: number, records: readonly DiningRecord[]): boolean =>
  records.some(record => isDue(record) && (mallId === ALL_MALL || record.mall_id === mallId))

/** The carousel's pages for the selected mall or for all malls, in their order. */
export function getRealTimeBannerContent(mallId: number, sources: Sources): RealTimeBannerPage[] {
  const isAllMalls = mallId === ALL_MALL
  const isHere = (record: { mall_id: number }) => record.mall_id === mallId
  const choose = <Record extends { mall_id: number }>(records: Record[]) =>
    isAllMalls ? records.slice(0, MOST_OF_ALL_MALLS) : records.filter(isHere)
  const parkedCars = sources.parkedCars.filter(car => isAllMalls || car.mallId === mallId)

  const pages: RealTimeBannerPage[] = [
    {
      type: REAL_TIME_BANNER_FOOD_ORDERING,
      itemData: sources.orders.filter(order => isAllMalls || order.mallId === String(mallId)),
    },
    { type: REAL_TIME_BANNER_QUEUING, itemData: choose(findTickets(sources)) },
    // Members who have parked need no free bay.
    { type: 'vacancy', itemData: parkedCars.length > 0 ? [] : sources.vacancies.filter(isHere) },
    { type: REAL_TIME_BANNER_PARKING_CAR, itemData: parkedCars },
    { type: REAL_TIME_BANNER_BOOKING, itemData: choose(findBookings(sources)) },
  ]
  return pages.filter(({ itemData }) => itemData.length > 0)
}
