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
