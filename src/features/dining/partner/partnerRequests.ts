import type { LongLanguageCode } from '@/core/language/languageCodes'

/** The partner's format for dates. */
export const BOOK_TABLE_DATE_PARAM_FORMAT = 'YYYY/MM/DD'

/** 1 if the member wants a reminder. */
type AlertType = 0 | 1

/** The data of a queue form, of which the partner gets a part. */
export type TicketRequest = {
  /** The ids of the table preferences, joined by ",". */
  pId: string
  /** The number of the salutation. */
  title: number | string
  ppl: number
  rId: number
  mallId: number
  name: string
  phone: string
  isivr: 0
  alertType: AlertType
  /** How many tickets ahead to remind: 5, 10, 15 or 20. */
  remind: string
  language: LongLanguageCode
  shopId: number
  phaseId: string
  ticketType: string
}

export type OrderedDish = {
  sdId: number
  sdEn: string
  sdZht: string
  sdZhs: string
  sdQty: number
  /** These two are not sent. */
  price: number
  image: string
}

/** A booking; the partner needs its fields in this order. */
export type BookingRequest = {
  r_id: number
  /** YYYY/MM/DD */
  rev_date: string
  /** HH:mm */
  rev_time: string
  p_id: string
  pp_id: string
  ppl: number
  phone: string
  title: number | string
  name: string
  sp_dishes: readonly OrderedDish[]
  remark: string
  mallId: number
  alertType: AlertType
  language: LongLanguageCode
  shop_id: number
  phase_id: string
  ticket_type: string
}
