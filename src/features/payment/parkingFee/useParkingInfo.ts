import { useState } from 'react'
import { getParkingInfo } from '@/core/database/parkingInfo'
import type { ParkedCar } from '@/core/database/parkingInfo'
import { useAppSelector } from '@/core/state'
import type { CarInfo } from '@/features/parking/car/carInfo'

/**
 * The car that is paid for, with what it owes by now. Cars come and go in the list of the parked ones,
 * so that its plate finds it, and its place there only as long as no plate is known.
 */
export function useParkingInfo(
  carInfo: CarInfo | undefined,
  parkedCarIndex?: number,
): CarInfo | undefined {
  const cars = useAppSelector(state => state.memberParking.carPlateList.parkedCarList)
  const [lastSeen, setLastSeen] = useState<ParkedCar>()
  if (carInfo?.isBadDebt) return carInfo

  const plate = carInfo?.carPlate ?? lastSeen?.lpn
  const listed = plate ? cars.find(({ lpn }) => lpn === plate) : cars[parkedCarIndex ?? -1]
  if (listed && listed !== lastSeen) setLastSeen(listed)
  const car = listed ?? lastSeen
  if (!car || (plate && car.lpn !== plate)) return carInfo
  const info = getParkingInfo(car)
  const { amount, parkingTime, driveInDateTime, mallId, carParkId } = info
  return { ...info, ...carInfo, amount, parkingTime, driveInDateTime, mallId, carParkId }
}
