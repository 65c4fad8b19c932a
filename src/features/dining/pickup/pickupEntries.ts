import type { Shop } from '@/core/database/records'
import type { PickupRestaurant } from '@/features/malls/partner/partnerReplies'
import { filterShopsBySearchKeyword } from '@/features/malls/records/shopDirectory'
import { getShopNo } from '../texts/diningUtil'

/** A restaurant from which meals can be picked up, with what the mall's shops tell of it. */
export type PickupEntry = PickupRestaurant & {
  shop_name?: string | null
  shop_unit?: string | null
  mall_id?: number | null
}

/** The restaurants in their own order, as far as their names hold the keyword. */
export function findPickupEntries(
  restaurants: readonly PickupRestaurant[],
  shops: readonly Shop[],
  keyword: string,
): PickupEntry[] {
  const toId = ({ id }: Shop) => String(id)
  const shopsById = new Map(shops.map(shop => [toId(shop), shop]))
  const found = new Set(filterShopsBySearchKeyword(shops, keyword).map(toId))
  // Some restaurants are no shops of the mall: without a keyword they show all the same.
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
