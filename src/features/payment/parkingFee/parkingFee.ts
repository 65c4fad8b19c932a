import type { CarInfo } from '@/features/parking/car/carInfo'

export type ParkingFee = {
  carInfo: CarInfo
  /** The number of the receipt, where the fee is one of an earlier stay. */
  orderId?: string | null
}

/** Whether both are for the same stay; what a car owes for it may have changed meanwhile. */
export const isSameFee = (one: ParkingFee, other: ParkingFee) =>
  one.carInfo.carPlate === other.carInfo.carPlate &&
  one.carInfo.driveInDateTime === other.carInfo.driveInDateTime &&
  (one.orderId ?? null) === (other.orderId ?? null)
