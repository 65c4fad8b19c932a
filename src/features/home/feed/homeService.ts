import { memberUrl } from '@/core/member/memberUrl'
import { homeEventsHeader, homeFreshHeader, membersHeader } from '@/core/requests/headers'
import { request, type ResponseEnvelope } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import { store } from '@/core/state'
import type { MallEventEntry, PremiumEventEntry } from '@/features/events/records/eventService'
import type { EnumValues } from '@/features/home/homeActions'
import type { OfferEntry } from '@/features/offers/mallOffers/offersService'

export type CampaignBubbleEntry = {
  name: string
  image: string
  /** A link of the app, or the address of a page. */
  link: string
  /** "YYYY-MM-DD HH:mm:ss", like the other one. */
  onlineDate?: string | null
  offlineDate?: string | null
}

type BubbleList = { campaignBubbleList?: CampaignBubbleEntry[] | null } | null

export const homeService = {
  async fetchEnumValues(): Promise<EnumValues> {
    return request({ method: 'POST', url: memberUrl('enumvalue.json'), headers: membersHeader })
  },
  async fetchCampaignBubble(): Promise<ResponseEnvelope<BubbleList>> {
    const url = memberUrl('campaignbubble/list')
    return request({ method: 'POST', url, headers: membersHeader })
  },
  /** The newest of one or several malls, eight like the events. */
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
