import type { ReportedCar } from '@/features/parking/rules/parkingInfo'

/** Names a parked car: its plate alone may be listed twice, as a car park is slow to see a car leave. */
export type CarPlace = {
  carPlate: string
  carParkId: number | string
}

export const isCarAt = (
  { lpn, carParkId }: Pick<ReportedCar, 'lpn' | 'carParkId'>,
  place: CarPlace,
): boolean => lpn === place.carPlate && String(carParkId) === String(place.carParkId)

/** What a payment changes in a car as it is listed. */
export const settled = { outstandingAmt: 0, paymentAlreadySettled: true }
