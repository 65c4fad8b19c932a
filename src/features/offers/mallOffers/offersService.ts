import { fileHeader, homeFreshHeader } from '@/core/requests/headers'
import {
  langText,
  list,
  optional,
  or,
  shape,
  storedList,
  text,
  type ValueOf,
  wholeNumber,
} from '@/core/requests/readers'
import { type Patience, request, unasked } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import { store } from '@/core/state'

const specialOffer = shape({
  specialOfferTitle: optional(langText),
  specialOfferWebview: optional(langText),
  specialOfferRegisterApi: optional(text),
})

const offer = shape({
  id: wholeNumber,
  type: or(wholeNumber, 0),
  mall_id: wholeNumber,
  offer_title: optional(langText),
  offer_caption: optional(langText),
  offer_detail: optional(langText),
  offer_image: optional(langText),
  offerThumbnail: optional(langText),
  homepageBanner: optional(langText),
  /** "DD-MM-YYYY HH:mm:ss", like the three after it. */
  offer_date: optional(text),
  offer_end_date: optional(text),
  online_date: optional(text),
  offline_date: optional(text),
  displayHomepage: or(wholeNumber, 0),
  /** 1 if the offer is a web page. */
  offerType: or(wholeNumber, 0),
  /** An empty list stands for none. */
  specialOffer: optional(specialOffer),
  share_url: or(text, ''),
  main_cat: or(list(wholeNumber), []),
  sub_cat: or(list(wholeNumber), []),
  offer_details: optional(list(shape({ media: optional(text) }))),
})

export type OfferEntry = ValueOf<typeof offer>

export const offerFile = shape({ offer: storedList(offer) })

export const offersService = {
  async fetchOffers(mallId: number, patience?: Patience): Promise<ValueOf<typeof offerFile>> {
    const url = `${urls.baseUrl}offer/${mallId}_offer.json`
    return request({ method: 'GET', url, headers: fileHeader }, offerFile, patience)
  },
  /** The newest offers of one or several malls, at most eight. */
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
    return request({ method: 'POST', url, headers: homeFreshHeader, data }, offerFile, unasked)
  },
}
