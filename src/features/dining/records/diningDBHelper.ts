import { storeLoadedList } from '@/core/database/loadedLists'
import { localDatabase } from '@/core/database/localDatabase'
import type { Records, Shop } from '@/core/database/records'
import {
  checkMallRefreshTime,
  clearMallRefreshTime,
  saveMallRefreshTime,
} from '@/core/database/refreshTimes'
import { toFlag, toJsonText, toText, toWholeNumber } from '@/core/values/fileValues'
import { mallService } from '@/features/malls/records/mallService'
import { shopStore } from '@/features/malls/records/shopStore'
import { diningService, type PartnerRestaurant } from '../partner/diningService'
import { loadMissingCategories } from './shopCategories'

const toDiningId = (mallId: number, partnerId: number) => `${mallId}-${partnerId}`

function readRestaurant(restaurant: PartnerRestaurant, mallId: number) {
  const rId = toWholeNumber(restaurant.rId)
  return {
    id: toDiningId(mallId, rId),
    rId,
    mall_id: mallId,
    nameEn: toText(restaurant.nameEn),
    nameZht: toText(restaurant.nameZht),
    nameZhs: toText(restaurant.nameZhs),
    shopNo: toText(restaurant.shopNo).trim(),
    foodTypeEn: toText(restaurant.foodTypeEn),
    foodTypeZht: toText(restaurant.foodTypeZht),
    foodTypeZhs: toText(restaurant.foodTypeZhs),
    phone: toJsonText(restaurant.phone),
    orderEnable: toFlag(restaurant.orderEnable),
    start1: toJsonText(restaurant.start1),
    close1: toJsonText(restaurant.close1),
    start2: toJsonText(restaurant.start2),
    close2: toJsonText(restaurant.close2),
    lastOrderTime: toJsonText(restaurant.lastOrderTime),
    suspendEn: toJsonText(restaurant.suspendEn),
    suspendZht: toJsonText(restaurant.suspendZht),
    suspendZhs: toJsonText(restaurant.suspendZhs),
    reservationEnable: toFlag(restaurant.reservationEnable),
  }
}

/** Keeps the partner's restaurants that are among the mall's shops. */
const storeRestaurants = (restaurants: readonly PartnerRestaurant[], mallId: number) =>
  storeLoadedList('Dining', { mall_id: mallId }, restaurants, restaurant => {
    const record = readRestaurant(restaurant, mallId)
    return shopStore.fetchShopVittlyId(record.rId, mallId) > 0 ? record : null
  })

export const DiningDBHelper = {
  /** What the partner says of a restaurant; null for one that it does not know. */
  fetchDiningRecordByShopObject({ vittly, mall_id }: Shop): Records['Dining'] | null {
    if (!vittly) return null
    return localDatabase.current().objectForPrimaryKey('Dining', toDiningId(mall_id, vittly))
  },
  /** Whether the mall's shops and restaurants have to be loaded again. */
  checkToCallDiningServer(mallId: number): boolean {
    return checkMallRefreshTime(mallId, 'diningLastRefreshTime')
  },
  /** Brings a mall's shops and restaurants up to date. */
  async fetchDiningData(mallId: number) {
    await loadMissingCategories()
    const file = await mallService.getMallData(mallId)
    if (!file) throw new Error(`The id ${mallId} stands for no single mall.`)
    if (!shopStore.saveAllShopsInfo(file, mallId)) return
    // The partner may fail for hours, and the shops are fresh without its restaurants.
    saveMallRefreshTime(mallId, 'diningLastRefreshTime')
    const restaurants = await diningService.getDiningData(mallId)
    if (!storeRestaurants(restaurants, mallId))
      clearMallRefreshTime(mallId, 'diningLastRefreshTime')
  },
}
