import { answered } from '@/core/runWorkers'
import { getUserLogin } from '@/core/session/session'
import { store } from '@/core/state'
import type { CarInfo } from '@/features/parking/car/carInfo'
import { memberParkingActions, parkedCarList } from './memberParkingActions'

/** Updates the parked cars after a payment. Returns them, or undefined if they could not be loaded. */
export async function refreshParkedCars({ carPlate, cardType, cardNo }: CarInfo) {
  const token = await getUserLogin()
  if (!token) return undefined
  const car = { token, carPlate, cardType, cardNo }
  const request = memberParkingActions.refreshCarInfoAfterPayment(car)
  const answer = await answered(store.dispatch(request))
  return parkedCarList.loaded.match(answer) ? answer.payload.parkedCarList : undefined
}
