import { memberUrl } from '@/core/member/memberUrl'
import { homeEventsHeader, homeFreshHeader, membersHeader } from '@/core/requests/headers'
import {
  list,
  named,
  optional,
  or,
  shape,
  storedList,
  text,
  type ValueOf,
} from '@/core/requests/readers'
import { orRefusal, type Patience, request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import { store } from '@/core/state'
import { eventOfAnyKind } from '@/features/events/records/eventService'
import { offerFile } from '@/features/offers/mallOffers/offersService'

const campaignBubble = shape({
  name: text,
  image: or(text, ''),
  /** A link of the app, or the address of a page. */
  link: text,
  /** "YYYY-MM-DD HH:mm:ss", like the other one. */
  onlineDate: optional(text),
  offlineDate: optional(text),
})
export type CampaignBubbleEntry = ValueOf<typeof campaignBubble>

const bubbleList = shape({
  content: optional(shape({ campaignBubbleList: optional(list(campaignBubble)) })),
})

const enumValues = orRefusal(named(list(shape({ value: text, name: text }))))

const eventList = shape({ event: storedList(eventOfAnyKind) })

/**
 * The home page can do without it, or offers another try itself, and asks anew at each return: no alert
 * may cover it each time.
 */
const isSilent = true

export const homeService = {
  async fetchEnumValues(patience?: Patience) {
    const url = memberUrl('enumvalue.json')
    return request({ method: 'POST', url, headers: membersHeader }, enumValues, patience)
  },
  async fetchCampaignBubble() {
    const url = memberUrl('campaignbubble/list')
    return request({ method: 'POST', url, headers: membersHeader }, bubbleList, { isSilent })
  },
  /** The newest of one or several malls, eight like the events. */
  async fetchHomeOffers(mallIds: readonly number[]) {
    const url = `${urls.homeFreshUrl}/${store.getState().settings.vipLanguage}/offer/allmall`
    const data = {
      mallId: mallIds,
      shop_cat: [0],
      sortType: 'offer_date',
      offerType: [0, 1, 2],
      start_num: 0,
      end_num: 7,
    }
    return request({ method: 'POST', url, headers: homeFreshHeader, data }, offerFile, { isSilent })
  },
  /** Events of the malls and of the programme, mixed. */
  async fetchHomeEvents(mallIds: readonly number[]) {
    const url = `${urls.homeFreshUrl}/${store.getState().settings.vipLanguage}/event/home`
    const data = { mallId: mallIds, start_num: 0, end_num: 7 }
    return request({ method: 'POST', url, headers: homeEventsHeader, data }, eventList, {
      isSilent,
    })
  },
}
