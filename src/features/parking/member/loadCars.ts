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

export async function findParkedCars(token: string | null, patience?: Patience): Promise<CarLists> {
  // For a guest, the service would answer that the login has expired.
  const lpnList = token ? await getCarPlateList(token, patience) : []
  if (!token || lpnList.length === 0) return { lpnList, parkedCarList: [] }
  const { carList } = await parkingService.getContactlessParkingInfo(token, patience)
  const cars = enrichContactlessValidationStatus(carList)
  return { lpnList, parkedCarList: await enrichParkedCarList(cars) }
}

type PaidCar = ParkingCard & { token: string; lpn: string }

/** Silent, as the page shows the result. With a short time-out, as the driver can soon try again. */
const silently: Patience = { isSilent: true, customTimeout: 10_000 }

/** The member's plates and parked cars, also those that came in by card: this one, and those known before. */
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
