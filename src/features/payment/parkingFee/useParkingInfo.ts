import { useState } from 'react'
import { useAppSelector } from '@/core/state'
import type { CarInfo } from '@/features/parking/car/carInfo'
import { isCarAt } from '@/features/parking/car/carPlace'
import { getParkingInfo } from '@/features/parking/rules/parkingInfo'
import type { ParkedCar } from '@/features/parking/rules/parkingInfo'

const UNKNOWN_AMOUNT = '-'

export const isFeeDue = ({ amount }: CarInfo) => amount !== 0 && amount !== UNKNOWN_AMOUNT

/** Found by its plate and car park. Its position in the list may change, and is only used without these. */
export function useParkingInfo(
  carInfo: CarInfo | undefined,
  parkedCarIndex?: number,
): CarInfo | undefined {
  const { carPlateList, outdatedPlates } = useAppSelector(state => state.memberParking)
  const cars = carPlateList.parkedCarList
  const [lastSeen, setLastSeen] = useState<ParkedCar>()
  if (carInfo?.isBadDebt) return carInfo

  const known = carInfo ?? (lastSeen && getParkingInfo(lastSeen))
  const listed = known ? cars.find(car => isCarAt(car, known)) : cars[parkedCarIndex ?? -1]
  if (listed && listed !== lastSeen) setLastSeen(listed)
  const car = listed ?? lastSeen
  if (!car || (known && !isCarAt(car, known))) return carInfo
  const info = getParkingInfo(car)
  const { parkingTime, driveInDateTime, mallId, carParkId } = info
  const isFeeAwaited = info.amount !== 0 && outdatedPlates.includes(info.carPlate)
  const amount = isFeeAwaited ? UNKNOWN_AMOUNT : info.amount
  return { ...info, ...carInfo, amount, parkingTime, driveInDateTime, mallId, carParkId }
}
