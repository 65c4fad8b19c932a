import { i18n } from '@/core/language/i18n'
import { urls } from '@/core/requests/urls'
import { store } from '@/core/state'

const pages = {
  booking: { title: 'txt_tab_book_table', file: 'table-booking/table-booking.html' },
  pickup: { title: 'txt_tab_pickup', file: 'food-ordering/food-ordering.html' },
} as const

export type HotelPage = keyof typeof pages

/** A page of the group's hotels in the current language, as parameters for the in-app browser. */
export function getHotelPage(page: HotelPage) {
  const { title, file } = pages[page]
  const { vipLanguage } = store.getState().settings
  return { title: i18n.t(title), webUrl: `${urls.hotelsUrl}${file}?language=${vipLanguage}` }
}
