import { homeEventsHeader, homeFreshHeader } from '@/core/requests/headers'
import { request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import { store } from '@/core/state'
import type { MallEventEntry, PremiumEventEntry } from '@/features/events/records/eventService'
import type { OfferEntry } from '@/features/offers/mallOffers/offersService'

/** What the home page lists: the newest of one or several malls, eight of each kind. */
export const homeService = {
  async fetchHomeOffers(mallIds: readonly number[]): Promise<{ offer: OfferEntry[] }> {
    return request({
      method: 'POST',
      url: `${urls.homeFreshUrl}/${store.getState().settings.vipLanguage}/offer/allmall`,
      headers: homeFreshHeader,
      data: {
        mallId: mallIds,
        shop_cat: [0],
        sortType: 'offer_date',
        offerType: [0, 1, 2],
        start_num: 0,
        end_num: 7,
      },
    })
  },
  /** Events of the malls and of the programme, mixed. */
  async fetchHomeEvents(
    mallIds: readonly number[],
  ): Promise<{ event: (MallEventEntry | PremiumEventEntry)[] }> {
    return request({
      method: 'POST',
      url: `${urls.homeFreshUrl}/${store.getState().settings.vipLanguage}/event/home`,
      headers: homeEventsHeader,
      data: { mallId: mallIds, start_num: 0, end_num: 7 },
    })
  },
}
