import dayjs from 'dayjs'
import type { FastifyInstance } from 'fastify'
import { addresses } from '../../addresses'
import type { Context } from '../../core/context'
import { filmsOf, showingsOf, type Film, type Showing } from '../../world/films'
import { findMall, type Mall } from '../../world/malls'

/**
 * The films in a mall's cinema. The list contains both languages, so the language in its address does not
 * matter.
 */
export function addFilmLists(app: FastifyInstance, context: Context): void {
  type Route = { Params: { mallId: string } }
  app.get<Route>('/film-lists/:mallId/:language', (request, reply) => {
    const mall = findMall(Number(request.params.mallId))
    const films = mall ? filmsOf(mall.id) : []
    if (!mall || films.length === 0) return reply.callNotFound()
    const origin = context.origin(request)
    return { results: films.map(film => toListing(film, mall, origin)) }
  })
}

function toListing(film: Film, mall: Mall, origin: string) {
  const days: Record<string, [{ sessionList: object[] }]> = {}
  for (const showing of showingsOf(mall.id, film)) {
    const day = (days[showing.start.format('YYYYMMDD')] ??= [{ sessionList: [] }])
    day[0].sessionList.push(toSession(showing, mall, origin))
  }
  return {
    // A film that has not opened yet has no id, because it can't be booked.
    ...(film.openedDaysAgo >= 0 && { filmId: film.id }),
    imageUrl: `${origin}/pictures/films/${film.id}.jpg?w=400`,
    title: film.title.tc,
    titleAlt: film.title.en,
    openingDate: dayjs().subtract(film.openedDaysAgo, 'day').format('YYYY-MM-DDT00:00:00'),
    runTime: film.minutes,
    rating: film.rating,
    language: film.language.tc,
    languageAlt: film.language.en,
    sessionsGroupedInDate: days,
  }
}

function toSession({ id, start, house, freeSeats }: Showing, { key }: Mall, origin: string) {
  // House 1 has no addresses: the app builds them from the two ids.
  const page = (language: string) =>
    house === 1
      ? ''
      : `${origin}${addresses.CINEMA_TICKETING_URL}/${language}/ticketing/overview?cid=${key}&sid=${id}`
  return {
    showTime: start.format('YYYY-MM-DDTHH:mm:00'),
    seatsAvailable: freeSeats,
    screenName: `${house}號院`,
    screenNameAlt: `House ${house}`,
    ticketUrlEn: page('eng'),
    ticketUrlTc: page('chi'),
    cinemaId: key,
    sessionId: id,
  }
}
