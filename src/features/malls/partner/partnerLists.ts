import { fileHeader } from '@/core/requests/headers'
import {
  id,
  langText,
  optional,
  or,
  type Reader,
  shape,
  storedList,
  text,
} from '@/core/requests/readers'
import { type Patience, request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import { fixPartnerAddress, getAllDiningAPIURL } from './partnerAddresses'
import { type PartnerRestaurant, partnerRestaurant } from './partnerRestaurant'

/** A category of shops. Top categories have no parent. */
const shopCategory = shape({
  id,
  parent_id: or(id, ''),
  type: optional(text),
  category_name: langText,
})

const get = <Reply>(url: string, reader: Reader<Reply>, patience?: Patience) =>
  request({ method: 'GET', url, headers: fileHeader }, reader, patience)

/** The part of `diningService` that is needed at the start: the lists that the phone stores. */
export const partnerLists = {
  async getShopCategoryList(patience?: Patience) {
    const reader = shape({ shop_cat: storedList(shopCategory) })
    return get(`${urls.baseUrl}shop_cat.json`, reader, patience)
  },
  /** All restaurants of a mall. Fails if one of the partner's addresses does. */
  async getDiningData(mallId: number, patience?: Patience): Promise<PartnerRestaurant[]> {
    // The buildings of a mall may share an address.
    const addresses = new Set(getAllDiningAPIURL(mallId).filter(address => address !== '-'))
    const lists = await Promise.all(
      [...addresses].map(address => {
        const url = fixPartnerAddress(`${address}/rest_list.ashx?mall_id=${mallId}`, mallId)
        return get(url, storedList(partnerRestaurant), patience)
      }),
    )
    return lists.flat()
  },
}
