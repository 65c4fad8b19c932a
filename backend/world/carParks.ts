import { findMall, type Mall } from './malls'
import { text, type LangText } from './texts'

/** The format in which a car park reports its free bays. */
type VacancyFeed = 'service' | 'xml' | 'list'

/** How a car park finds a car: by cameras, by the card that has opened the gate, or not at all. */
type CarFinder = 'cameras' | 'cards' | null

export type CarPark = {
  id: number
  mall: Mall
  name: LangText
  address: LangText
  /** The usual number of free bays; -1 while the sensors are being repaired. */
  bays: number
  /** The usual number of free EV chargers; missing if there are none. */
  chargers?: number
  feed: VacancyFeed
  finder: CarFinder
}

type Row = Partial<Pick<CarPark, 'address' | 'bays' | 'chargers' | 'feed' | 'finder'>> & {
  place?: LangText
}

const rows: Record<number, Row[]> = {
  5: [
    { place: text('Atrium', '中庭', '中庭'), bays: 42, chargers: 16 },
    {
      place: text('Terrace', '平台', '露台'),
      address: text(
        '26 Solane Street, Causeway Bay, Hong Kong',
        '香港銅鑼灣晴嵐街26號',
        '香港铜锣湾晴岚街26号',
      ),
      bays: 7,
      chargers: 0,
      finder: 'cards',
    },
  ],
  8: [{ bays: 180 }],
  2: [{ bays: -1, chargers: 4 }],
  12: [
    { place: text('North Court', '北庭', '北庭'), bays: 58, chargers: 8, finder: 'cameras' },
    { place: text('South Court', '南庭', '南庭'), bays: 15, feed: 'xml', finder: 'cards' },
    { place: text('Rooftop', '天台', '天台'), bays: 31, chargers: 2, feed: 'list' },
  ],
  9: [{ bays: 22, feed: 'xml', finder: 'cards' }],
  17: [{ bays: 36, chargers: 3, finder: 'cameras' }],
}

const usual: Row = { bays: 64, chargers: 6 }

/** Malls outside the programme have no car parks in the app. */
export function carParksOf(mall: Mall): CarPark[] {
  if (!mall.participates) return []
  const { en, tc, sc } = mall.name
  return (rows[mall.id] ?? [usual]).map(({ place, bays = 0, ...row }, index) => ({
    id: mall.id * 10 + index + 1,
    mall,
    name: place ? text(`${en} ${place.en}`, tc + place.tc, sc + place.sc) : mall.name,
    address: mall.address,
    feed: 'service',
    finder: null,
    bays,
    ...row,
  }))
}

export const findMallId = (carParkId: number) => Math.floor(carParkId / 10)

/** In some malls, the car parks only tell where a car is parked. */
export const onlyFindsCars = (mallId: number) => mallId === 9 || mallId === 17

export function findCarPark(id: number | null): CarPark | undefined {
  const mall = findMall(findMallId(id ?? 0))
  return mall && carParksOf(mall).find(carPark => carPark.id === id)
}

/** The number of free bays at the moment, which changes every few minutes. */
export function countFree(usualNumber: number): number {
  const tide = Math.sin(Date.now() / 900_000)
  return Math.round(usualNumber * (1 + 0.15 * tide))
}
