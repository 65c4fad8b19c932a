import { useState } from 'react'
import { getParkingInfo } from '@/core/database/parkingInfo'
import type { ParkedCar } from '@/core/database/parkingInfo'
import { useAppSelector } from '@/core/state'
import type { CarInfo } from '@/features/parking/car/carInfo'
import { isCarAt } from '@/features/parking/car/carPlace'

/**
 * The car that is paid for, with what it owes by now. Cars come and go in the list of the parked ones,
 * so that its plate and car park find it, and its place there only as long as these are not known.
 */
export function useParkingInfo(
  carInfo: CarInfo | undefined,
  parkedCarIndex?: number,
): CarInfo | undefined {
  const cars = useAppSelector(state => state.memberParking.carPlateList.parkedCarList)
  const [lastSeen, setLastSeen] = useState<ParkedCar>()
  if (carInfo?.isBadDebt) return carInfo

  const known = carInfo ?? (lastSeen && getParkingInfo(lastSeen))
  const listed = known ? cars.find(car => isCarAt(car, known)) : cars[parkedCarIndex ?? -1]
  if (listed && listed !== lastSeen) setLastSeen(listed)
  const car = listed ?? lastSeen
  if (!car || (known && !isCarAt(car, known))) return carInfo
  const info = getParkingInfo(car)
  const { amount, parkingTime, driveInDateTime, mallId, carParkId } = info
  return { ...info, ...carInfo, amount, parkingTime, driveInDateTime, mallId, carParkId }
}
