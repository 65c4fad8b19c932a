import type { Patience } from '@/core/requests/request'
import { partnerLists } from '../partner/partnerLists'
import { shopStore } from './shopStore'

/** Loads the categories of all shops unless they are stored: later files change nothing. */
export async function loadMissingCategories(patience?: Patience) {
  if (shopStore.getShopCategoryCount() > 0) return
  const { shop_cat } = await partnerLists.getShopCategoryList(patience)
  shopStore.saveAllShopCategoryData(shop_cat)
}
