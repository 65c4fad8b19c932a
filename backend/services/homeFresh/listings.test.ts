import { keyOf } from '../../keys'
import { startTestBackend, type TestBackend } from '../../testClient'

let backend: TestBackend
beforeAll(async () => {
  backend = await startTestBackend()
})
afterAll(() => backend.close())

type Row = { id?: string; eventId?: number; mall_id: string; event_date: string }
type List = { event: Row[]; offer: Row[]; totalpages: number; status?: string }

const ask = (path: string, body: object, key = 'MEMBER_API_KEY') =>
  backend.json<List>(`/home-fresh/eng/${path}`, { headers: { 'x-api-key': keyOf(key) }, body })
const page = (start: number, changes: object = {}) => {
  const [start_num, end_num] = [String(start), String(start + 20)]
  return ask('event/all', { mall_id: [0], sortType: 'ed', start_num, end_num, ...changes })
}

test('the events of all malls come in three pages, the next ones first', async () => {
  const pages = await Promise.all([page(0), page(20), page(40)])
  expect(pages.map(({ event, totalpages }) => [event.length, totalpages])).toEqual([
    [20, 3],
    [20, 3],
    [5, 3],
  ])
  const events = pages.flatMap(({ event }) => event)
  expect(new Set(events.map(({ id }) => id)).size).toBe(45)
  const dates = events.map(({ event_date }) => event_date)
  expect(dates).toEqual([...dates].sort())
})

test('the nearest malls come first, for those who say where they are', async () => {
  const fenwickRow = { loc_lat: '22.2953', loc_lon: '114.0152' }
  const { event } = await page(0, { sortType: 'nb', ...fenwickRow })
  const mallIds = [...new Set(event.map(({ mall_id }) => mall_id))]
  expect(mallIds.slice(0, 3)).toEqual(['40', '31', '37'])
  expect(await page(0, { sortType: 'nb' })).toMatchObject({ status: 'F400' })
})

test('the home page gets eight entries, of malls and of the programme', async () => {
  const range = { start_num: 0, end_num: 7 }
  const { event } = await ask('event/home', { mallId: [5, 23], ...range }, 'EVENT_API_KEY')
  const ofProgramme = event.filter(({ eventId }) => eventId !== undefined)
  expect([event.length, ofProgramme.length]).toEqual([8, 4])
  const { offer } = await ask('offer/allmall', { mallId: [5, 2], ...range }, 'HOME_FRESH_API_KEY')
  expect([offer.length, new Set(offer.map(({ mall_id }) => mall_id)).size]).toEqual([8, 2])
  expect((await ask('offer/allmall', { mallId: [], ...range })).offer).toEqual([])
  expect(await ask('event/home', range, 'PUSH_API_KEY')).toMatchObject({ status: 'F001' })
})
