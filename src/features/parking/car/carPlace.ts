import type { ReportedCar } from '@/features/parking/rules/parkingInfo'

/** The plate is not enough: it may be listed twice if a car park is slow to notice that the car has left. */
export type CarPlace = {
  carPlate: string
  carParkId: number | string
}

export const isCarAt = (
  { lpn, carParkId }: Pick<ReportedCar, 'lpn' | 'carParkId'>,
  place: CarPlace,
): boolean => lpn === place.carPlate && String(carParkId) === String(place.carParkId)

export const settled = { outstandingAmt: 0, paymentAlreadySettled: true }
