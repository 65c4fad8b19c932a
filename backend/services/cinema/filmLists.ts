import dayjs from 'dayjs'
import type { FastifyInstance } from 'fastify'
import { addresses } from '../../addresses'
import type { Context } from '../../core/context'
import { films, type Film } from '../../world/films'
import { findMall } from '../../world/malls'

const DAYS_AHEAD = 4

/** What is on in a mall's cinema. The list holds both languages, so its address hardly matters. */
export function addFilmLists(app: FastifyInstance, context: Context): void {
  type Route = { Params: { mallId: string } }
  app.get<Route>('/film-lists/:mallId/:language', (request, reply) => {
    const mall = findMall(Number(request.params.mallId))
    if (!mall?.hasCinema) return reply.callNotFound()
    const origin = context.origin(request)
    return { results: films.map((film, index) => toListing(film, index, mall.key, origin)) }
  })
}

function toListing(film: Film, index: number, cinemaId: string, origin: string) {
  const opening = dayjs().subtract(film.openedDaysAgo, 'day')
  const days = Array.from({ length: DAYS_AHEAD }, (_, day) => dayjs().add(day, 'day'))
  const playing = days.filter(day => !day.isBefore(opening, 'day'))
  return {
    filmId: film.id,
    imageUrl: `${origin}/pictures/films/${film.id}.jpg?w=400`,
    title: film.title.tc,
    titleAlt: film.title.en,
    openingDate: opening.format('YYYY-MM-DDT00:00:00'),
    runTime: film.minutes,
    rating: film.rating,
    language: film.language.tc,
    languageAlt: film.language.en,
    sessionsGroupedInDate: Object.fromEntries(
      playing.map(day => [
        day.format('YYYYMMDD'),
        [{ sessionList: sessionsOf(film, index, day, cinemaId, origin) }],
      ]),
    ),
  }
}

/** Three showings a day; the evening one sells best. The last has no address of its own. */
function sessionsOf(film: Film, index: number, day: dayjs.Dayjs, cinemaId: string, origin: string) {
  return [13, 17, 20].map((hour, turn) => {
    const sessionId = `${film.id}-${day.format('MMDD')}-${hour}`
    const query = `?cid=${cinemaId}&sid=${sessionId}`
    const address = (language: string) =>
      turn === 2
        ? ''
        : `${origin}${addresses.CINEMA_TICKETING_URL}/${language}/ticketing/overview${query}`
    const hall = (index % 6) + 1
    return {
      showTime: day
        .hour(hour)
        .minute((index % 4) * 15)
        .format('YYYY-MM-DDTHH:mm:00'),
      seatsAvailable: [0.82, 0.46, 0.12][turn],
      screenName: `${hall}號院`,
      screenNameAlt: `House ${hall}`,
      ticketUrlEn: address('eng'),
      ticketUrlTc: address('chi'),
      cinemaId,
      sessionId,
    }
  })
}
