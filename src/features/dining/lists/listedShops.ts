import type { Shop } from '@/core/database/records'
import { sortByNumber } from '@/core/values/lists'
import { getInfoByLanguageData } from '@/features/malls/records/jsonTexts'
import type { ShopRewardMap, ShopRewardRow } from '../records/shopRewardRows'

/** Null if the shop has none, or they are not known. */
export const getShopRewards = (
  rewards: ShopRewardMap | undefined,
  { mall_id, id }: Shop,
): readonly ShopRewardRow[] | null => rewards?.[mall_id]?.[id] ?? null

export const sortByRewardCount = (shops: readonly Shop[], rewards: ShopRewardMap | undefined) =>
  sortByNumber(shops, shop => getShopRewards(rewards, shop)?.length ?? 0, false)

export function sortByShopName(shops: readonly Shop[]): Shop[] {
  const named = shops.map(shop => ({
    shop,
    name: getInfoByLanguageData(shop.shop_name).toLowerCase(),
  }))
  return named
    .sort((one, other) => Number(one.name > other.name) - Number(one.name < other.name))
    .map(({ shop }) => shop)
}
