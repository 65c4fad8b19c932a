import { fileHeader } from '@/core/requests/headers'
import { request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import type { CategoryEntry } from '@/features/malls/records/shopStore'
import { fixPartnerAddress, getAllDiningAPIURL } from './partnerAddresses'
import type { PartnerRestaurant } from './partnerReplies'

const get = <Reply>(url: string): Promise<Reply> =>
  request({ method: 'GET', url, headers: fileHeader })

/** What the phone keeps of shops and restaurants: the part of `diningService` that the start needs. */
export const partnerLists = {
  async getShopCategoryList(): Promise<{ shop_cat: CategoryEntry[] }> {
    return get(`${urls.baseUrl}shop_cat.json`)
  },
  /** All restaurants of a mall; fails when one of the partner's addresses does. */
  async getDiningData(mallId: number): Promise<PartnerRestaurant[]> {
    const addresses = getAllDiningAPIURL(mallId).filter(address => address !== '-')
    const lists = await Promise.all(
      addresses.map(address =>
        get<unknown>(fixPartnerAddress(`${address}/rest_list.ashx?mall_id=${mallId}`, mallId)),
      ),
    )
    return lists.flatMap(list => {
      if (!Array.isArray(list)) throw new Error('The restaurant partner sent no list.')
      return list as PartnerRestaurant[]
    })
  },
}
