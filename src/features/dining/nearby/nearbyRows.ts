import type { Shop } from '@/core/database/records'
import { DINING_PICKUP, type DiningType } from '@/features/malls/partner/diningTypes'
import { filterShopsBySearchKeyword } from '@/features/malls/records/shopDirectory'
import { sortByRewardCount } from '../lists/listedShops'
import type { ShopRewardMap } from '../records/shopRewardRows'
import type { NearbyEntry } from '../state/diningState'

/**
 * A row of the list: every shop is one of its own, so that those out of sight need not be drawn. A
 * mall without any, and one whose list looks after itself, is a single row.
 */
export type NearbyRow = {
  key: string
  section: NearbyEntry
  /** How many malls are nearer. */
  place: number
  /** The mall's head stands over it. */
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
    // A directory that is loaded anew holds all shops again, whatever the search box says.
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
