import {
  list,
  optional,
  or,
  shape,
  storedList,
  text,
  type ValueOf,
  wholeNumber,
} from '@/core/requests/readers'
import { request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'

const texts = optional(
  shape({ en: optional(text), 'zh-cn': optional(text), 'zh-tw': optional(text) }),
)

const merchantOffer = shape({
  id: wholeNumber,
  merchant_name: texts,
  offer_name: texts,
  offer_desc: texts,
  offer_tnc: texts,
  offer_hero_image: or(text, ''),
  merchant_logo: or(text, ''),
  categories: or(list(wholeNumber), []),
  /** One entry for each shop. The shop's number may contain HTML character references. */
  malls: or(list(shape({ id: wholeNumber, shop_no: or(text, '') })), []),
})

export type MerchantOfferEntry = ValueOf<typeof merchantOffer>

export const merchantOfferFile = storedList(merchantOffer)

export const merchantOffersService = {
  async merchantOffers(): Promise<MerchantOfferEntry[]> {
    const url = `${urls.uploadUrl}vipFunction/data/offers.json`
    return request({ method: 'GET', url }, merchantOfferFile)
  },
}
