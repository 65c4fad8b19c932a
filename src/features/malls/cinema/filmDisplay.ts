import type { Mall } from '@/core/database/records'
import { i18n } from '@/core/language/i18n'
import type { Film, FilmSession } from './films'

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
