import { startEmptyDatabase } from '@/core/database/localDatabase'
import { DiningReservationHelper } from './diningReservationHelper'

const now = new Date(2026, 5, 15, 18)
const hoursAgo = (hours: number) => new Date(now.getTime() - hours * 3_600_000)
const { saveBookingDetail, saveDiningTicket, ...helper } = DiningReservationHelper

beforeEach(() => {
  jest.useFakeTimers({ now })
  startEmptyDatabase()
})
afterEach(() => jest.useRealTimers())

test('what the restaurant holds for the member is kept, whatever else is missing', () => {
  saveDiningTicket({ qId: 7, mall_id: 5, phase_id: '', ticket_type: '', createdTime: now })
  expect(helper.getQueueById(7)).toMatchObject({
    phase_id: 0,
    ticket_type: 1,
    exceedNo: 0,
    myQueue: '',
    type: 'ticket',
  })
  saveBookingDetail({ revId: '8', mall_id: 5, ticket_type: '2', createdTime: now })
  expect(helper.getBookingInfoForMyRecent()).toMatchObject([
    { revId: 8, ticket_type: 2, sp_dishes: '[]', type: 'booking' },
  ])
})

test('the same ticket or booking keeps its id; another mall counts its bookings anew', () => {
  saveDiningTicket({ qId: 7, name: 'HO', createdTime: now })
  const first = helper.getQueueById(7)
  saveDiningTicket({ qId: '7', createdTime: now })
  expect(helper.getQueueById(7)).toMatchObject({ id: first?.id, name: '' })

  for (const mall_id of [5, 5, 6]) saveBookingDetail({ revId: 8, mall_id })
  expect(helper.getBookingInfoForMyRecent().map(({ mall_id }) => mall_id)).toEqual([5, 6])
})

test('a ticket counts for twelve hours, a booking until twelve hours after its time', () => {
  const place = { mall_id: 5, rId: 105 }
  saveDiningTicket({ ...place, qId: 1, createdTime: hoursAgo(12.1) })
  expect(helper.hasMyTickets()).toBe(false)
  saveDiningTicket({ ...place, qId: 2, createdTime: hoursAgo(11) })
  expect(helper.hasMyTickets()).toBe(true)
  expect(helper.getTicketsAtRestaurant(5, 105).map(({ qId }) => qId)).toEqual([2])
  expect(helper.getTicketsAtRestaurant(6, 105)).toEqual([])

  const slot = ['2026/06/22', '19:00'] as const
  const [revDate, revTime] = slot
  saveBookingDetail({ ...place, revId: 3, revDate, revTime, createdTime: hoursAgo(100) })
  saveBookingDetail({ ...place, revId: 4, revDate: '2026/06/15', revTime: '05:00' })
  expect(helper.getBookingAtRestaurantForTimeSlot(5, 105, ...slot)).toHaveLength(1)
  expect(helper.getBookingAtRestaurantForTimeSlot(5, 105, revDate, '19:30')).toEqual([])
  const ids = helper
    .fetchReservationDataForMyRecord()
    .map(one => ('qId' in one ? one.qId : one.revId))
  expect(ids).toEqual([3, 2])
  expect(helper.getDiningTicketsForMyRecent().map(({ qId }) => qId)).toEqual([2, 1])
})

test('the record that was made last knows the guest best', () => {
  expect(helper.getLatestDiningSubmitRecord()).toBeNull()
  saveDiningTicket({ qId: 1, createdTime: hoursAgo(2) })
  saveBookingDetail({ revId: 2, createdTime: hoursAgo(2) })
  expect(helper.getLatestDiningSubmitRecord()?.type).toBe('booking')
  saveDiningTicket({ qId: 3, createdTime: hoursAgo(1) })
  expect(helper.getLatestDiningSubmitRecord()?.type).toBe('ticket')
  helper.removeQueueById(3)
  expect(helper.getQueueById(3)).toBeNull()
})
