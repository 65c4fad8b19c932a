import { useState } from 'react'
import type { Records, Shop } from '@/core/database/records'
import { i18n } from '@/core/language/i18n'
import { getTextByData } from '@/features/malls/records/jsonTexts'
import { ShopsDBHelper } from '@/features/malls/records/shopsDBHelper'

type Restaurant = Records['Dining']

export type FormShop = Pick<
  Shop,
  | 'id'
  | 'mall_id'
  | 'shop_name'
  | 'shop_front'
  | 'shopUnits'
  | 'display_main_cat'
  | 'phone'
  | 'open_hour'
  | 'preOrder'
> & { phase_id: string; ticket_type: string }

/** For a shop that the mall no longer lists. Without its building, the partner can't be asked about it. */
const toUnknownShop = ({ mall_id, nameEn, nameZht, nameZhs }: Restaurant): FormShop => ({
  id: 0,
  mall_id,
  shop_name: JSON.stringify({ en: nameEn, tc: nameZht, sc: nameZhs }),
  shop_front: '',
  shopUnits: '',
  display_main_cat: '',
  phone: '',
  open_hour: '',
  preOrder: '',
  phase_id: '',
  ticket_type: '',
})

function findFormShop(restaurant: Restaurant): FormShop {
  const shop = ShopsDBHelper.fetchShopInfoById(restaurant.mall_id, restaurant.rId)
  if (!shop) return toUnknownShop(restaurant)
  return { ...shop, phase_id: shop.phase_id ?? '', ticket_type: shop.ticket_type ?? '' }
}

/** The restaurant's shop as it was when the form opened. */
export function useFormShop(restaurant: Restaurant): FormShop {
  const [shop] = useState(() => findFormShop(restaurant))
  return shop
}

/** The number that the restaurant partner has, or an empty text. */
export const getPartnerPhone = ({ phone }: Restaurant): string => getTextByData(phone).trim()

/** For the reports, in the interface language. */
export function getMerchantName({ nameEn, nameZht, nameZhs }: Restaurant): string {
  return { en: nameEn, tc: nameZht, sc: nameZhs }[i18n.locale] ?? ''
}
