import type { LongTagTexts } from '@/core/language/langObjects'
import { request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import type { FileNumber } from '@/core/values/fileValues'

/** An offer of a partner merchant as the one file of all malls lists it. */
export type MerchantOfferEntry = {
  id: FileNumber
  merchant_name?: LongTagTexts
  offer_name?: LongTagTexts
  offer_desc?: LongTagTexts
  offer_tnc?: LongTagTexts
  offer_hero_image: string
  merchant_logo: string
  categories: FileNumber[]
  /** One entry for each shop. Its number may hold HTML character references. */
  malls: { id: FileNumber; shop_no?: string }[]
}

export const merchantOffersService = {
  async merchantOffers(): Promise<MerchantOfferEntry[]> {
    return request({ method: 'GET', url: `${urls.uploadUrl}vipFunction/data/offers.json` })
  },
}
