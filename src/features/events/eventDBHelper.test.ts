import { localDatabase, startEmptyDatabase } from '@/core/database/localDatabase'
import { mallDBHelper } from '@/features/malls/records/mallDBHelper'
import { EVENT_TYPE_MALL, EVENT_TYPE_PREMIUM, eventDBHelper } from './eventDBHelper'
import { eventService } from './eventService'

const fetchMallEvents = jest.spyOn(eventService, 'fetchMallEvents')

async function refreshMall(mallId: number, ...ids: number[]) {
  const event = ids.map(id => ({ id, mall_id: mallId, phase_id: 1, event_type: 1, share_url: '' }))
  fetchMallEvents.mockResolvedValue({ event })
  await eventDBHelper.fetchMallEventsFromService(mallId)
}

const premium = (eventId: number, mallId: number, dates = {}) => {
  const texts = { name: '', description: '', tnc: '', image: '', status: 'A' }
  return { eventId, mallId, maxQtyTicket: '2', ...texts, ...dates }
}
async function refreshPremium(mallId: number, ...eventList: ReturnType<typeof premium>[]) {
  const reply = { status: 'S000', message: '', content: { eventList } }
  jest.spyOn(eventService, 'fetchPremiumEvents').mockResolvedValue(reply)
  await eventDBHelper.fetchPremiumEventsFromService(mallId, 'eng')
}
const premiumIds = (mallId: number) =>
  eventDBHelper.fetchEvents(mallId, EVENT_TYPE_PREMIUM).map(({ eventId }) => eventId)

beforeEach(() => {
  startEmptyDatabase()
  mallDBHelper.createMalls({ mall: [{ id: 5 }, { id: 6 }] }, [])
})

test("a mall's events are fetched again only after some minutes", async () => {
  await refreshMall(5, 1, 2)
  await refreshMall(6, 3)
  await refreshMall(5, 2)
  expect(fetchMallEvents).toHaveBeenCalledTimes(2)
  const ids = (mallId: number, wanted?: number[]) =>
    eventDBHelper.fetchEvents(mallId, EVENT_TYPE_MALL, null, wanted).map(({ id }) => id)
  expect([ids(5), ids(1), ids(5, [2, 3])]).toEqual([[1, 2], [1, 2, 3], [2]])

  const database = localDatabase.current()
  const eventLastRefreshTime = new Date(Date.now() - 301_000)
  database.write(() => {
    database.update('Mall', 5, { eventLastRefreshTime })
    database.update('Event', 1, { isHomeEvent: true })
  })
  await refreshMall(5, 4)
  expect(ids(5)).toEqual([4])
  // The home page still shows the first one.
  expect(database.objects('Event').map(({ id }) => id)).toEqual([1, 3, 4])
})

test('member events are those of now, and a list replaces those of its mall', async () => {
  const past = { offlineDate: '2020-01-01 00:00:00' }
  await refreshPremium(1, premium(1, 5), premium(2, 6), premium(3, 6, past))
  expect(premiumIds(1)).toEqual([1, 2])
  await refreshPremium(6, premium(4, 6))
  expect([premiumIds(1), premiumIds(5)]).toEqual([[1, 4], [1]])
  await refreshPremium(1)
  expect(premiumIds(1)).toEqual([1, 4])
})
