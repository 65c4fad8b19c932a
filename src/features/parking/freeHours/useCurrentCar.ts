import { useState } from 'react'
import { logFailure } from '@/core/reports/reportFailure'
import { findLogin } from '@/core/session/session'
import { useIsVisible } from '@/core/useIsVisible'
import { useReturn } from '@/core/useReturn'
import { type CarInfo, createCarInfo } from '@/features/parking/car/carInfo'
import { isCarAt } from '@/features/parking/car/carPlace'
import { findCarsAfterPayment } from '@/features/parking/member/loadCars'

/** The car with its fee, which is loaded again at each return. If that fails, the old one stays. */
export function useCurrentCar(opened: CarInfo): CarInfo {
  const [car, setCar] = useState(opened)
  async function refresh() {
    const token = await findLogin()
    if (!token) return
    const { carPlate: lpn, cardType, cardNo } = car
    // Not through the store: after a failure there, the parking page would refuse to take the fee.
    const { parkedCarList } = await findCarsAfterPayment({ token, lpn, cardType, cardNo })
    const found = parkedCarList.find(parked => isCarAt(parked, car))
    if (found) setCar(createCarInfo(found))
  }
  useReturn(useIsVisible(), () => void refresh().catch(logFailure('The fee is that of before')))
  return car
}
