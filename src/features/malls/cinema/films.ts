import type { Mall } from '@/core/database/records'
import { i18n } from '@/core/language/i18n'
import {
  list,
  listOrNone,
  named,
  number,
  optional,
  or,
  shape,
  text,
  type ValueOf,
} from '@/core/requests/readers'

const session = shape({
  /** A date and a time, "YYYY-MM-DDTHH:mm". */
  showTime: text,
  /** The fraction of the seats that are free. */
  seatsAvailable: optional(number),
  screenName: optional(text),
  screenNameAlt: optional(text),
  ticketUrlEn: optional(text),
  ticketUrlTc: optional(text),
  cinemaId: optional(text),
  sessionId: optional(text),
})
export type FilmSession = ValueOf<typeof session>

const film = shape({
  /** Missing for a film that cannot be booked yet. */
  filmId: optional(text),
  imageUrl: optional(text),
  title: optional(text),
  titleAlt: optional(text),
  openingDate: optional(text),
  /** In minutes. */
  runTime: optional(number),
  rating: optional(text),
  language: optional(text),
  languageAlt: optional(text),
  /** By day, "YYYYMMDD"; the first entry of a day contains its sessions. */
  sessionsGroupedInDate: optional(named(list(shape({ sessionList: or(list(session), []) })))),
})
/** A film in a cinema's list. It has separate fields for its Chinese and its English texts. */
export type Film = ValueOf<typeof film>

export const filmListing = shape({ results: listOrNone(film) })

export const pickText = (english = '', chinese = '') => (i18n.locale === 'en' ? english : chinese)

export const getFilmTitle = ({ title, titleAlt }: Film) => pickText(titleAlt, title)

/** The percentage of free seats. A session without this value counts as sold out. */
export const getFreeSeats = ({ seatsAvailable = 0 }: FilmSession) =>
  Math.round(seatsAvailable * 100)

export const getOpeningDate = ({ openingDate }: Film) => openingDate?.slice(0, 10) ?? ''

export const getRunTime = ({ runTime }: Film) =>
  runTime ? `${runTime}${i18n.t('txt_movie_mins')}` : ''

export type FilmPage = {
  movieInfo: Film
  mallName: Mall['mallName']
  shortAddress: Mall['loc_short']
}

export function toFilmPage(movieInfo: Film, { mallName, loc_short }: Mall): FilmPage {
  return { movieInfo, mallName, shortAddress: loc_short }
}
