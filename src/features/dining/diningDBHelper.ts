import { crashReportErrorIds } from '@/core/crashReportErrorIds'
import { localDatabase } from '@/core/database/localDatabase'
import { saveMallRefreshTime } from '@/core/database/refreshTimes'
import { toJsonText, toWholeNumber } from '@/core/fileValues'
import { reportFailure } from '@/core/reportFailure'
import { mallService } from '@/features/malls/records/mallService'
import { ShopsDBHelper } from '@/features/malls/records/shopsDBHelper'
import { diningService, type PartnerRestaurant } from './diningService'

const toText = (value: unknown) => (typeof value === 'string' ? value : '')
const toFlag = (value: unknown) => value === true || value === 'true'

function readRestaurant(restaurant: PartnerRestaurant, mallId: number) {
  const rId = toWholeNumber(restaurant.rId)
  return {
    id: `${mallId}-${rId}`,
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
    isDeleted: false,
  }
}

/** Keeps the partner's restaurants that are among the mall's shops. */
function saveRestaurants(restaurants: readonly PartnerRestaurant[], mallId: number) {
  const database = localDatabase.current()
  try {
    database.write(() => {
      database.objects('Dining').filter({ mall_id: mallId }).update({ isDeleted: true })
      for (const restaurant of restaurants) {
        const isShop = ShopsDBHelper.fetchShopVittlyId(toWholeNumber(restaurant.rId), mallId) > 0
        if (isShop) database.upsert('Dining', readRestaurant(restaurant, mallId))
      }
      database.objects('Dining').filter({ mall_id: mallId, isDeleted: true }).delete()
    })
  } catch (error) {
    reportFailure(crashReportErrorIds.MALL_DB_HELPER_ERROR, 'Error saving restaurants', error)
  }
}

export const DiningDBHelper = {
  /** Brings a mall's shops and restaurants up to date. */
  async fetchDiningData(mallId: number) {
    if (ShopsDBHelper.getShopCategoryCount() === 0) {
      const { shop_cat } = await diningService.getShopCategoryList()
      ShopsDBHelper.saveAllShopCategoryData(shop_cat)
    }
    const file = await mallService.getMallData(mallId)
    if (!file) throw new Error(`The id ${mallId} stands for no single mall.`)
    if (!ShopsDBHelper.saveAllShopsInfo(file, mallId)) return
    saveMallRefreshTime(mallId, 'diningLastRefreshTime')
    saveRestaurants(await diningService.getDiningData(mallId), mallId)
  },
}
