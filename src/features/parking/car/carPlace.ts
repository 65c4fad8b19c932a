import type { ReportedCar } from '@/features/parking/rules/parkingInfo'

/**
 * Identifies a parked car. The plate is not enough, as it may be listed twice: a car park may be slow to
 * notice that a car has left.
 */
export type CarPlace = {
  carPlate: string
  carParkId: number | string
}

export const isCarAt = (
  { lpn, carParkId }: Pick<ReportedCar, 'lpn' | 'carParkId'>,
  place: CarPlace,
): boolean => lpn === place.carPlate && String(carParkId) === String(place.carParkId)

/** The changes to a car after a payment. */
export const settled = { outstandingAmt: 0, paymentAlreadySettled: true }
