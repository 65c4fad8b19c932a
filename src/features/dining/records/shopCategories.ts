import { shopStore } from '@/features/malls/records/shopStore'
import { partnerLists } from '../partner/partnerLists'

/** Loads the categories of all shops unless they are stored: later files change nothing. */
export async function loadMissingCategories() {
  if (shopStore.getShopCategoryCount() > 0) return
  const { shop_cat } = await partnerLists.getShopCategoryList()
  shopStore.saveAllShopCategoryData(shop_cat)
}
