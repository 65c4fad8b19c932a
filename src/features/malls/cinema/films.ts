import type { Mall } from '@/core/database/records'
import { i18n } from '@/core/language/i18n'

export type FilmSession = {
  /** A date and a time, "YYYY-MM-DDTHH:mm". */
  showTime?: string
  /** The free part of the seats. */
  seatsAvailable?: number | string
  screenName?: string
  screenNameAlt?: string
  ticketUrlEn?: string
  ticketUrlTc?: string
  cinemaId?: string
  sessionId?: string
}

/** A film of a cinema's listing, which has each text in Chinese and, in a field of its own, in English. */
export type Film = {
  /** Missing for a film that cannot be booked yet. */
  filmId?: string
  imageUrl?: string
  title?: string
  titleAlt?: string
  openingDate?: string | null
  /** In minutes. */
  runTime?: number | string
  rating?: string
  language?: string
  languageAlt?: string
  /** By day, "YYYYMMDD"; the first entry of a day holds its sessions. */
  sessionsGroupedInDate?: Record<string, { sessionList?: FilmSession[] }[]> | null
}

export const pickText = (english = '', chinese = '') => (i18n.locale === 'en' ? english : chinese)

export const getFilmTitle = ({ title, titleAlt }: Film) => pickText(titleAlt, title)

/** The free seats of a hundred. A listing that does not tell counts as sold out. */
export const getFreeSeats = ({ seatsAvailable }: FilmSession) =>
  Math.round(Number(seatsAvailable) * 100) || 0

/** The day without its time. */
export const getOpeningDate = ({ openingDate }: Film) => openingDate?.slice(0, 10) ?? ''

export const getRunTime = ({ runTime }: Film) =>
  runTime ? `${runTime}${i18n.t('txt_movie_mins')}` : ''

/** What the page of a film shows. */
export type FilmPage = {
  movieInfo: Film
  mallName: Mall['mallName']
  shortAddress: Mall['loc_short']
}

export function toFilmPage(movieInfo: Film, { mallName, loc_short }: Mall): FilmPage {
  return { movieInfo, mallName, shortAddress: loc_short }
}
