import { startEmptyDatabase } from '@/core/database/localDatabase'
import { read } from '@/core/requests/readers'
import { request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import { answered } from '@/core/runWorkers'
import type { AppStore } from '@/core/state'
import { startTestStore } from '@/core/testStore'
import { parking } from '@/features/parking/feature'
import { parkingDBHelper } from './parkingDBHelper'
import { parkingVacanciesActions } from './parkingVacanciesActions'
import type { CarParkVacancy } from './parkingVacanciesReducer'

jest.mock('@/core/requests/request', () => ({ request: jest.fn() }))

const feeds = {
  api: `${urls.parkingVacancyUrl}?carpark=51`,
  bay: 'https://mall.example/qelo_get_available_bay.php',
  xml: 'https://mall.example/getvacancy.aspx?id=53',
  unknown: 'https://mall.example/else',
}
const carPark = (id: number, get_vacancy_api: string, mall_id = 5) => {
  return { id: String(id), mall_id, phase_id: '1', type: '1', get_vacancy_api }
}
const files: Record<string, object[]> = {
  '5': [carPark(51, feeds.api), carPark(52, feeds.bay), carPark(53, feeds.xml)],
  '8': [carPark(81, feeds.unknown, 8)],
}
let bays = 42
const chargers: Record<string, object> = {
  '51': { available: '16' },
  '52': {},
  // There are chargers, but the number of free ones is unknown.
  '81': { available: null },
}
const asked: string[] = []
/** Requests to addresses with this text get no answer. */
let silent: string | undefined

beforeEach(() => {
  startEmptyDatabase()
  asked.length = 0
  silent = undefined
  jest.mocked(request).mockImplementation(async ({ url }, reader) => {
    asked.push(url)
    await (silent && url.includes(silent) ? new Promise(() => {}) : Promise.resolve())
    return read(reader, answer(url))
  })
})

function answer(url: string) {
  const [, mallId] = /\/(\d+)\.json$/.exec(url) ?? []
  if (mallId && files[mallId]) return { parking: files[mallId] }
  if (url.startsWith(feeds.api)) return { carparks: [{ available_bay: bays }] }
  if (url === feeds.xml) return '<car><vacancyinfo vacancy="15"/></car>'
  if (url === feeds.bay) return [{ AvailableBay: '7' }]
  const [, siteId] = /siteID=(\d+)/.exec(url) ?? []
  if (siteId && siteId in chargers) return { occupancy: chargers[siteId] }
  throw new Error('offline')
}

function ask(mallIds: number[]) {
  const store = startTestStore(parking, { settings: { vipLanguage: 'tch' } })
  return { store, answer: answered(store.dispatch(parkingVacanciesActions.fetchParking(mallIds))) }
}
const figures = ({ getState }: AppStore) =>
  getState().parkingVacancies.vacancies.map(({ id, carSlotInfo, evChargerSlotInfo }) => [
    id,
    carSlotInfo?.value ?? null,
    evChargerSlotInfo && evChargerSlotInfo.value,
  ])

async function fetchParking(...mallIds: number[]) {
  const { store, answer } = ask(mallIds)
  await answer
  return figures(store)
}

test('every car park tells what it knows', async () => {
  expect(await fetchParking(8, 5)).toEqual([
    [81, null, null],
    [51, 42, 16],
    [52, 7, undefined],
    [53, 15, null],
  ])
  expect(asked).toContain(`${feeds.api}&lang=zh_hk`)
  expect(await fetchParking()).toEqual([])
})

test.each([
  { what: 'the chargers', text: 'siteID=', left: '81 - ; 51 42 ; 52 7 ; 53 15 ' },
  { what: 'one car park', text: feeds.api, left: '81 - -; 51 - 16; 52 7 ; 53 15 -' },
  { what: 'the file of one mall', text: '/8.json', left: '51 42 16; 52 7 ; 53 15 -' },
])('while there is silence about $what, the rest shows', async ({ text, left }) => {
  silent = text
  const { store } = ask([8, 5])
  await new Promise(resolve => setTimeout(resolve, 50))
  const lines = figures(store).map(line => line.map(figure => (figure === null ? '-' : figure)))
  expect(lines.map(line => line.join(' ')).join('; ')).toBe(left)
})

test.each([
  { available: -1, shown: null },
  { available: 0, shown: 0 },
])('$available free bays are $shown', async ({ available, shown }) => {
  bays = available
  const [first] = await fetchParking(5)
  expect(first).toEqual([51, shown, 16])
})

test('a car park that has closed is gone, unless the file names none at all', async () => {
  const all = files['5']!
  const ids = async () => (await fetchParking(5)).map(([id]) => id)
  expect(await ids()).toEqual([51, 52, 53])
  files['5'] = all.slice(1)
  expect(await ids()).toEqual([52, 53])
  files['5'] = []
  expect(await ids()).toEqual([52, 53])
  files['5'] = [{ id: null }]
  await expect(parkingDBHelper.fetchMallParkingFromServer(5)).rejects.toThrow('no sense')
  files['5'] = all
})

test('late car parks of another mall are dropped, those of the same mall are welcome', async () => {
  const answers: (() => void)[] = []
  const load = jest.spyOn(parkingDBHelper, 'getUpdatedParkingDataForMalls')
  load.mockImplementation(
    ([id]) => new Promise(resolve => answers.push(() => resolve([{ id } as CarParkVacancy]))),
  )
  const { dispatch, getState } = startTestStore(parking, { settings: { vipLanguage: 'eng' } })
  const ask = (mallId: number) => answered(dispatch(parkingVacanciesActions.fetchParking([mallId])))
  const shown = () => getState().parkingVacancies.vacancies.map(({ id }) => id)
  const asking = [ask(8), ask(5), ask(5)]
  while (answers.length < 3) await new Promise(setImmediate)
  answers[1]!()
  await asking[1]
  expect(shown()).toEqual([5])
  answers[0]!()
  await asking[0]
  expect(shown()).toEqual([5])
})
