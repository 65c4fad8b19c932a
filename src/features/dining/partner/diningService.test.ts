import { startEmptyDatabase } from '@/core/database/localDatabase'
import type { Records } from '@/core/database/records'
import { request, type RequestRecord } from '@/core/requests/request'
import { mallDBHelper } from '@/features/malls/records/mallDBHelper'
import { diningService } from './diningService'
import type { BookingRequest, TicketRequest } from './partnerRequests'

jest.mock('@/core/requests/request', () => ({ request: jest.fn() }))

const sent = () => jest.mocked(request).mock.calls.map(([record]) => record)
const addresses = () => sent().map(({ url }: RequestRecord) => url)

beforeEach(() => {
  jest.mocked(request).mockReset().mockResolvedValue({})
  startEmptyDatabase()
  const phase = [{ phase_id: 1, ticket_api: 'https://a.example', Mensori_api: 'https://b.example' }]
  const malls = [5, 34].map(id => ({ id, phase }))
  mallDBHelper.createMalls({ mall: [...malls, { id: 6, phase: [] }] }, [])
})

const place = { mallId: 5, phaseId: '1', ticketType: '2' }
const ticket: TicketRequest = {
  ...place,
  pId: '3,4',
  title: 1,
  ppl: 2,
  rId: 7,
  name: 'HO',
  phone: '+852 6',
  isivr: 0,
  alertType: 0,
  remind: '5',
  language: 'eng',
  shopId: 501,
}
const booking: BookingRequest = {
  r_id: 7,
  rev_date: '2026/06/20',
  rev_time: '19:00',
  p_id: '3',
  pp_id: '',
  ppl: 2,
  phone: '6',
  title: 1,
  name: 'A & B=C',
  sp_dishes: [],
  remark: '',
  mallId: 5,
  alertType: 1,
  language: 'eng',
  shop_id: 501,
  phase_id: '1',
  ticket_type: '2',
}
const dish = { sdId: 1, sdEn: 'Pie', sdZht: '批', sdZhs: '派', sdQty: 2 }

test('queues are at the service of the ticket type, tables always at the first', async () => {
  await diningService.submitDiningTicket(ticket)
  await diningService.getDiningDetail(5, 1, 3, 7)
  await diningService.getDiningDetail(5, 1, 3, 7, 'DINING_BOOK_TABLE_SCREEN')
  await diningService.fetchBookingRevTime(5, 1, 3, 7, '2026/06/20')
  await diningService.cancelBooking(34, 1, 1, 7, 9)
  expect(addresses()).toEqual([
    'https://b.example/get_ticket.ashx?p_id=3%2C4&title=1&ppl=2&r_id=7&mall_id=5&phone=%2B852%206&isivr=0',
    'https://b.example/get_booking.ashx?mall_id=5&r_id=7',
    'https://a.example/get_rev_detail.ashx?r_id=7&mall_id=5',
    'https://a.example/get_rev_time.ashx?r_id=7&rev_date=2026%2F06%2F20&mall_id=5',
    'https://a.example/cancel_rev?r_id=7&rev_id=9',
  ])
})

test('a booking goes as an address or, with dishes, as a body', async () => {
  await diningService.submitDiningBooking(booking)
  const dishes = [{ ...dish, price: 88, image: '/pie.jpg' }]
  await diningService.submitDiningBooking({ ...booking, sp_dishes: dishes })
  const [plain, withDishes] = sent()
  const query = new URL(plain!.url).searchParams
  expect([...query.keys()]).toEqual(Object.keys(booking))
  expect([query.get('name'), query.get('sp_dishes')]).toEqual(['A & B=C', ''])
  expect(withDishes).toEqual({
    method: 'POST',
    url: 'https://a.example/make_rev.ashx',
    headers: { 'Content-Type': 'application/json' },
    data: { ...booking, sp_dishes: [dish] },
  })
})

test('a mall without a partner is asked nothing', async () => {
  expect(await diningService.submitDiningTicket({ ...ticket, mallId: 6 })).toBeNull()
  expect(await diningService.submitDiningBooking({ ...booking, mallId: 6 })).toBeNull()
  expect(await diningService.getDiningData(6)).toEqual([])
  const local = { mall_id: 6, phase_id: 1, ticket_type: 1, revId: 9, rId: 7 }
  const details = await diningService.getBookingDetails([local])
  expect(details).toEqual({ '6_9': null })
  expect(request).not.toHaveBeenCalled()
})

test('whoever asks how things stand waits no longer than twenty seconds, and gets no alert', async () => {
  jest.mocked(request).mockResolvedValue(undefined)
  const local = { mall_id: 5, phase_id: 1, ticket_type: 1, qId: 9 } as Records['DiningTicket']
  expect(await diningService.getQueueDetails([local])).toEqual({ '5_9': undefined })
  expect(request).toHaveBeenCalledWith(
    expect.objectContaining({ url: 'https://a.example/get_queue.ashx?mall_id=5&q_id=9' }),
    { customTimeout: 20_000, resolveIfError: true },
  )
})
