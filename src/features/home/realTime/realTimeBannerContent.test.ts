import dayjs from 'dayjs'
import type { Records } from '@/core/database/records'
import { getRealTimeBannerContent } from './realTimeBannerContent'

type Sources = Parameters<typeof getRealTimeBannerContent>[1]
type Ticket = Records['DiningTicket']
type Booking = Records['DiningBookingReservation']

const nothing: Sources = {
  myRecords: [],
  ticketDetails: {},
  bookingDetails: {},
  orders: [],
  parkedCars: [],
  vacancies: [],
}
const ticket = (qId: number, myQueue: string, mall_id = 5) =>
  ({ type: 'ticket', qId, myQueue, mall_id }) as Ticket
const booking = (revId: number, days: number, revTime = '19:00', mall_id = 5) => {
  const revDate = dayjs().add(days, 'day').format('YYYY/MM/DD')
  return { type: 'booking', revId, revDate, revTime, mall_id } as Booking
}
const kinds = (mallId: number, sources: Partial<Sources>) =>
  getRealTimeBannerContent(mallId, { ...nothing, ...sources }).map(({ type }) => type)

test.each([
  { myQueue: 'A012', currentQueue: 'A020', isShown: true },
  { myQueue: 'A012', currentQueue: 'A022', isShown: false },
  { myQueue: 'A012', currentQueue: '---', isShown: true },
  { myQueue: 'A', currentQueue: 'A001', isShown: false },
  { myQueue: 'A012', currentQueue: undefined, isShown: false },
])('ticket $myQueue while $currentQueue is called shows: $isShown', row => {
  const { myQueue, currentQueue, isShown } = row
  const ticketDetails = { '5_1': currentQueue === undefined ? undefined : { currentQueue } }
  const shown = kinds(1, { myRecords: [ticket(1, myQueue)], ticketDetails })
  expect(shown).toEqual(isShown ? ['queuing'] : [])
})

test.each([
  { days: -1, status: 1, isShown: false },
  { days: 0, status: 1, isShown: true },
  { days: 6, status: 1, isShown: true },
  { days: 7, status: 1, isShown: false },
  { days: 0, status: 2, isShown: false },
])('a table in $days days with status $status shows: $isShown', ({ days, status, isShown }) => {
  const shown = kinds(5, { myRecords: [booking(1, days)], bookingDetails: { '5_1': { status } } })
  expect(shown).toEqual(isShown ? ['booking'] : [])
})

test('all malls show the next three tables, one mall its own', () => {
  const myRecords = [
    booking(1, 3),
    booking(2, 1, '20:00', 8),
    booking(3, 1, '12:00'),
    booking(4, 2),
  ]
  const keys = ['5_1', '8_2', '5_3', '5_4']
  const bookingDetails = Object.fromEntries(keys.map(key => [key, { status: 1 }]))
  const idsAt = (mallId: number) => {
    const [page] = getRealTimeBannerContent(mallId, { ...nothing, myRecords, bookingDetails })
    return (page?.itemData as Booking[]).map(({ revId }) => revId)
  }
  expect(idsAt(1)).toEqual([3, 2, 4])
  expect(idsAt(5)).toEqual([3, 4, 1])
})

test('free bays show in one mall, to members who have not parked there', () => {
  const sources = {
    orders: [{ mallId: '5', shopId: '501', orderStatus: 'P' }],
    parkedCars: [{ mallId: 5 } as Sources['parkedCars'][number]],
    vacancies: [5, 8].map(mall_id => ({ mall_id }) as Sources['vacancies'][number]),
  }
  expect(kinds(1, sources)).toEqual(['foodOrdering', 'parkingCar'])
  expect(kinds(5, sources)).toEqual(['foodOrdering', 'parkingCar'])
  expect(kinds(8, sources)).toEqual(['vacancy'])
})
