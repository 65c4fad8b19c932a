import type { Patience } from '@/core/requests/request'
import { partnerLists } from '../partner/partnerLists'
import { shopStore } from './shopStore'

/** Loads the categories of all shops, but only once: later files are ignored. */
export async function loadMissingCategories(patience?: Patience) {
  if (shopStore.getShopCategoryCount() > 0) return
  const { shop_cat } = await partnerLists.getShopCategoryList(patience)
  shopStore.saveAllShopCategoryData(shop_cat)
}
