import type { Shop } from '@/core/database/records'
import { filterShopsBySearchKeyword } from '@/features/malls/records/shopDirectory'
import type { PickupRestaurant } from '../partner/partnerReplies'
import { getShopNo } from '../texts/diningUtil'

/** A restaurant with meals to pick up, and the data of its shop in the mall's list. */
export type PickupEntry = PickupRestaurant & {
  shop_name?: string | null
  shop_unit?: string | null
  mall_id?: number | null
}

/** The restaurants whose names contain the keyword, in their given order. */
export function findPickupEntries(
  restaurants: readonly PickupRestaurant[],
  shops: readonly Shop[],
  keyword: string,
): PickupEntry[] {
  const toId = ({ id }: Shop) => String(id)
  const shopsById = new Map(shops.map(shop => [toId(shop), shop]))
  const found = new Set(filterShopsBySearchKeyword(shops, keyword).map(toId))
  // Some restaurants are missing in the mall's list of shops; they are shown if there is no keyword.
  const isWanted = ({ shopId }: PickupRestaurant) => keyword.trim() === '' || found.has(shopId)
  return restaurants.filter(isWanted).map(restaurant => {
    const shop = shopsById.get(restaurant.shopId)
    return {
      ...restaurant,
      shop_name: shop?.shop_name ?? null,
      shop_unit: getShopNo(shop) || null,
      mall_id: shop?.mall_id ?? null,
    }
  })
}
