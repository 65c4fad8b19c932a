export const PAGE_SIZE = 20
export const REQUEST_TIMEOUT = 60_000
/** The period at which queue and booking panels ask again. */
export const REFRESH_INTERVAL_IN_SECOND = 60

/** Id, name and description of the channel on which every push message is shown. */
export const INBOX_NOTIFICATION_CHANNEL_ID = 'inbox'

/** The pseudo mall "all malls"; analytics values write it as "0". */
export const ALL_MALL = 1
/** The mall whose restaurant-partner addresses are used as they are stored. */
export const ORBA_MALL = 34

export const BOOK_TABLE_DATE_PARAM_FORMAT = 'YYYY/MM/DD'
export const DINING_RECORD_TYPE_TICKET = 'ticket'
export const DINING_RECORD_TYPE_BOOKING = 'booking'
export const DINING_BOOK_TABLE_SCREEN = 'DINING_BOOK_TABLE_SCREEN'
export const DINING_TICKET_NOW_SCREEN = 'DINING_TICKET_NOW_SCREEN'

/** The top of the points filter: a range that ends here has no upper bound. */
export const REWARD_MAX_POINT_FILTER = 100_000

/** The interface's language codes and the member service's, both in the order of the language list. */
export const LANGUAGE_CODES_SHORT = ['tc', 'sc', 'en'] as const
export const LANGUAGE_CODES_LONG = ['tch', 'sch', 'eng'] as const

export const REAL_TIME_BANNER_PARKING_CAR = 'parkingCar'
export const REAL_TIME_BANNER_QUEUING = 'queuing'
export const REAL_TIME_BANNER_BOOKING = 'booking'
export const REAL_TIME_BANNER_FOOD_ORDERING = 'foodOrdering'

export const FOOD_ORDERING_STATUS_PROCESSING = 'P'
export const FOOD_ORDERING_STATUS_READY = 'R'

/** The user agent by which the flash-deal site knows the app. */
export const flashdealUserAgent = 'webview-qelo-flashdeal'
