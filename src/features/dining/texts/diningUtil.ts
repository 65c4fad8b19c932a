import type { Shop } from '@/core/database/records'
import { getInfoByData } from '@/features/malls/records/jsonTexts'

/** The number of a shop's first unit; the empty text where there is none. */
export function getShopNo(shop: Shop | null | undefined): string {
  return getInfoByData<{ shop_unit?: string }>(shop?.shopUnits)[0]?.shop_unit ?? ''
}
