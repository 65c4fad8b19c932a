import type { Shop } from '@/core/database/records'
import { filterShopsBySearchKeyword } from '@/features/malls/records/shopDirectory'
import { DINING_PICKUP, type DiningType } from '../diningTypes'
import { sortByRewardCount } from '../lists/listedShops'
import type { ShopRewardMap } from '../records/shopRewardRows'
import type { NearbyEntry } from '../state/diningState'

/** A shop, so that those out of sight need not be rendered, or a mall without shops or with its own list. */
export type NearbyRow = {
  key: string
  section: NearbyEntry
  /** The number of malls that are nearer. */
  place: number
  /** Whether the mall's heading is above this row. */
  isFirst: boolean
  shop?: Shop
}

/** The shops with the most rewards come first. */
export function toNearbyRows(
  sections: readonly NearbyEntry[],
  diningType: DiningType,
  keyword: string,
  rewards: ShopRewardMap,
): NearbyRow[] {
  return sections.flatMap((section, place): NearbyRow[] => {
    // After a directory was loaded again, it contains all shops, so the search has to be applied here.
    const found = filterShopsBySearchKeyword(section.items, keyword)
    const shops = diningType === DINING_PICKUP ? [] : sortByRewardCount(found, rewards)
    if (shops.length === 0) {
      return [{ key: `mall ${section.nearbyMallInfo.mallId}`, section, place, isFirst: true }]
    }
    return shops.map((shop, index) => ({
      key: String(shop.id),
      section,
      place,
      isFirst: index === 0,
      shop,
    }))
  })
}
