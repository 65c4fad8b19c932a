import type { LongLanguageCode } from '@/core/language/languageCodes'

/** How the partner writes a day. */
export const BOOK_TABLE_DATE_PARAM_FORMAT = 'YYYY/MM/DD'

/** 1 where the member wants to be reminded. */
type AlertType = 0 | 1

/** What the form of a queue knows. The partner gets a part of it. */
export type TicketRequest = {
  /** The ids of the wishes for the table, joined by ",". */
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
  /** How many tickets ahead the reminder comes: 5, 10, 15 or 20. */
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
  /** These two stay on the phone. */
  price: number
  image: string
}

/** A booking in the order in which the partner reads its fields. */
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
