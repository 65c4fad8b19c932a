import { fileHeader } from '@/core/requests/headers'
import { request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'
import type { CategoryEntry } from '@/features/malls/records/shopStore'
import { fixPartnerAddress, getAllDiningAPIURL } from './partnerAddresses'

/** A restaurant as the restaurant partner lists it. What is stored unread is not named here. */
export type PartnerRestaurant = Readonly<Record<string, unknown>> & { rId: number | string }

const get = <Reply>(url: string): Promise<Reply> =>
  request({ method: 'GET', url, headers: fileHeader })

export const diningService = {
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
