import type { Patience } from '@/core/requests/request'
import { enrichContactCarInfoFromCarSearchApi } from '@/features/parking/rules/carSearch'
import { enrichParkedCarList } from '@/features/parking/rules/enrichParkedCarList'
import {
  combineWithOldContactCarList,
  enrichContactlessValidationStatus,
  getCarPlateList,
  getParkedCarList,
} from '@/features/parking/rules/parkedCars'
import type { ParkingCard } from '@/features/parking/service/memberCarParks'
import { parkingService } from '@/features/parking/service/parkingService'
import type { CarLists } from './memberParkingReducer'

/** The member's plates, and those of the cars that the car parks know by their plates. */
export async function findParkedCars(token: string | null, patience?: Patience): Promise<CarLists> {
  // The service would answer a visitor that the login is over.
  const lpnList = token ? await getCarPlateList(token, patience) : []
  if (!token || lpnList.length === 0) return { lpnList, parkedCarList: [] }
  const { carList } = await parkingService.getContactlessParkingInfo(token, patience)
  const cars = enrichContactlessValidationStatus(carList)
  return { lpnList, parkedCarList: await enrichParkedCarList(cars) }
}

type PaidCar = ParkingCard & { token: string; lpn: string }

/**
 * What was paid or redeemed is told by its page, which no alert may cover. A driver who waits for the new
 * fee can soon ask again.
 */
const silently: Patience = { isSilent: true, customTimeout: 10_000 }

/** The same, with the cars that came in by card: the one that was paid for, and those known before. */
export async function findCarsAfterPayment(car: PaidCar): Promise<CarLists & { lpn: string }> {
  const { token, lpn } = car
  const lpnList = await getCarPlateList(token, silently)
  if (lpnList.length === 0) return { lpnList, parkedCarList: [], lpn }
  const { contactlessCarList, contactCarList } = await getParkedCarList(car, silently)
  if (contactlessCarList.length + contactCarList.length === 0) {
    return { lpnList, parkedCarList: [], lpn }
  }
  const completed = await enrichContactCarInfoFromCarSearchApi(contactCarList, silently)
  const cars = [...contactlessCarList, ...combineWithOldContactCarList(lpn, completed)]
  return { lpnList, parkedCarList: await enrichParkedCarList(cars), lpn }
}
