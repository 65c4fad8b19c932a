import type { LangText } from '@/core/database/records'
import { fileHeader } from '@/core/requests/headers'
import { request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import type { FileNumber } from '@/core/values/fileValues'

type Texts = Partial<LangText>

/** An offer as the file of its mall lists it. */
export type OfferEntry = {
  id: FileNumber
  type: FileNumber
  mall_id: FileNumber
  offer_title?: Texts
  offer_caption?: Texts
  offer_detail?: Texts
  offer_image?: Texts
  offerThumbnail?: Texts
  homepageBanner?: Texts
  /** "DD-MM-YYYY HH:mm:ss", like the three after it. */
  offer_date?: string
  offer_end_date?: string
  online_date?: string
  offline_date?: string
  displayHomepage?: FileNumber
  /** 1 for an offer that is a web page. */
  offerType?: FileNumber
  /** An empty list stands for none. */
  specialOffer?: SpecialOfferEntry | []
  share_url: string
  main_cat?: FileNumber[] | null
  sub_cat?: FileNumber[] | null
  offer_details?: unknown
}

export type SpecialOfferEntry = {
  specialOfferTitle?: Texts
  specialOfferWebview?: Texts
  specialOfferRegisterApi?: string
}

export const offersService = {
  async fetchOffers(mallId: number): Promise<{ offer: OfferEntry[] }> {
    return request({
      method: 'GET',
      url: `${urls.baseUrl}offer/${mallId}_offer.json`,
      headers: fileHeader,
    })
  },
}
