/*
 * Invents a cinema programme that moves along with the current date. `filmsOf` gives a mall's
 * films, and `showingsOf` combines one of them with the weekly timetable to get its coming
 * showings. Nothing is random or stored: houses and start times follow from the film's place in
 * the mall's programme, free seats from the house and the time left, so repeated calls agree until
 * the clock moves on. Films have to be passed on as the same objects, since they are looked up by
 * identity.
 */
import dayjs, { type Dayjs } from 'dayjs'
import { text, type LangText } from './texts'

export type Film = {
  /** Used for the poster's file name and in addresses. */
  id: string
  title: LangText
  minutes: number
  rating: string
  language: LangText
  /** The number of days since it opened; negative if it has not opened yet. */
  openedDaysAgo: number
}

const english: LangText = { en: 'English', tc: '英語', sc: '英语' }
const cantonese: LangText = { en: 'Cantonese', tc: '粵語', sc: '粤语' }
const mandarin: LangText = { en: 'Mandarin', tc: '國語', sc: '普通话' }

export const films: readonly Film[] = [
  {
    id: 'last-orbit',
    title: { en: 'The Last Orbit', tc: '最後軌道', sc: '最后轨道' },
    minutes: 128,
    rating: 'IIA',
    language: english,
    openedDaysAgo: 16,
  },
  {
    id: 'two-umbrellas',
    title: { en: 'Two Umbrellas', tc: '兩把傘', sc: '两把伞' },
    minutes: 104,
    rating: 'I',
    language: cantonese,
    openedDaysAgo: 9,
  },
  {
    id: 'night-ferry',
    title: { en: 'The Night Ferry', tc: '夜渡', sc: '夜渡' },
    minutes: 117,
    rating: 'IIB',
    language: cantonese,
    openedDaysAgo: 2,
  },
  {
    id: 'the-whale-above-the-city',
    title: { en: 'The Whale above the City', tc: '城上鯨', sc: '城上鲸' },
    minutes: 92,
    rating: 'I',
    language: cantonese,
    openedDaysAgo: 23,
  },
  {
    id: 'bamboo-and-steel',
    title: { en: 'Bamboo and Steel', tc: '竹影寒鋒', sc: '竹影寒锋' },
    minutes: 121,
    rating: 'IIA',
    language: mandarin,
    openedDaysAgo: 9,
  },
  {
    id: 'heron-hill',
    title: { en: 'Heron Hill', tc: '鷺山大宅', sc: '鹭山大宅' },
    minutes: 99,
    rating: 'IIB',
    language: english,
    openedDaysAgo: 30,
  },
  {
    id: 'overtake',
    title: { en: 'Overtake', tc: '超車', sc: '超车' },
    minutes: 110,
    rating: 'IIA',
    language: english,
    openedDaysAgo: -14,
  },
  {
    id: 'the-cartographers-island',
    title: { en: 'The Cartographer’s Island', tc: '製圖師之島', sc: '制图师之岛' },
    minutes: 136,
    rating: 'I',
    language: english,
    openedDaysAgo: 4,
  },
]

type Cinema = { houses: number; films: readonly Film[] }

/**
 * Keeps the order of `films`, not that of the arguments, and drops an unknown id silently.
 */
const pick = (...ids: string[]) => films.filter(({ id }) => ids.includes(id))

/** The cinemas by the id of the mall. */
const cinemas: Record<number, Cinema> = {
  21: { houses: 6, films },
  29: { houses: 5, films: films.slice(0, 7) },
  31: { houses: 3, films: pick('last-orbit', 'the-whale-above-the-city', 'heron-hill') },
  34: { houses: 4, films: pick('two-umbrellas', 'bamboo-and-steel', 'overtake') },
}

/** A mall's cinema in the programme's list of shops. */
export const cinemaOf = (mallId: number) =>
  cinemas[mallId] && { id: mallId * 1000 + 900, name: text('Cinema', '戲院', '影院') }

export function filmsOf(mallId: number): readonly Film[] {
  return cinemas[mallId]?.films ?? []
}

export type Showing = {
  id: string
  start: Dayjs
  house: number
  /** The fraction of the seats that are free. */
  freeSeats: number
}

/**
 * Counts today, so the last day is four days from now.
 */
const DAYS_AHEAD = 5

/** From Sunday to Saturday. */
const times = [
  ['11:15', '13:30', '17:30', '20:30'],
  ['17:30', '20:30'],
  ['17:30', '20:30'],
  ['17:30', '20:30'],
  ['17:30', '20:30'],
  ['19:15', '21:30', '23:45'],
  ['13:30', '17:30', '20:30', '22:45'],
]

/**
 * The showings of a film in a mall that have not begun yet. The nearer a showing, the fewer seats are free.
 */
export function showingsOf(mallId: number, film: Film): Showing[] {
  const { houses, films: programme } = cinemas[mallId] ?? { houses: 1, films: [] }
  const place = programme.indexOf(film)
  // Also the way out for a mall without a cinema, whose programme is empty.
  if (place < 0) return []

  const now = dayjs()
  // A negative number moves the opening into the future: with -14 it lies beyond the five days, so
  // `overtake` has no showings yet.
  const opening = now.subtract(film.openedDaysAgo, 'day').startOf('day')
  const days = Array.from({ length: DAYS_AHEAD }, (_, day) => now.startOf('day').add(day, 'day'))
  return days
    .filter(day => !day.isBefore(opening))
    .flatMap(day =>
      times[day.day()]!.map((time, turn) => {
        const [hour, minute] = time.split(':').map(Number)
        // Shifts the films by 0, 5 or 10 minutes, by their place. Even 23:45 becomes 23:55 at the
        // latest and stays on its day.
        const start = day.hour(hour!).minute(minute! + (place % 3) * 5)
        const house = ((place + 2 * turn) % houses) + 1
        // 36 hours ahead in house 1, this is 36 / 72 + 3 / 12 - 0.15 = 0.6. Close to the start it
        // can fall below zero, hence the limits in the next line.
        const share = start.diff(now, 'hour') / 72 + ((house * 3) % 5) / 12 - 0.15
        const freeSeats = Math.min(0.95, Math.max(0.04, share))
        // Contains neither the mall nor the year, so it identifies a showing only within one
        // mall's current programme.
        return { id: `${film.id}-${start.format('MMDD-HHmm')}`, start, house, freeSeats }
      }),
    )
    .filter(({ start }) => start.isAfter(now))
}
