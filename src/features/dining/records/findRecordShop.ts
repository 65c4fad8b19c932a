import { shopStore } from '@/features/malls/records/shopStore'
import type { DiningRecord } from './diningReservationHelper'

/** At the partner, the restaurant may have another id by now, and another restaurant its old one. */
export const findRecordShop = ({ shop_id, mall_id, rId }: DiningRecord) =>
  shopStore.fetchShopFromDB(shop_id) ?? shopStore.fetchShopInfoById(mall_id, rId)
