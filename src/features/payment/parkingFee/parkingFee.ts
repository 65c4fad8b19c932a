import type { CarInfo } from '@/features/parking/car/carInfo'
import { feeOfReceipt, feeOfStay } from '@/features/parking/member/paidFees'

export type ParkingFee = {
  carInfo: CarInfo
  /** The number of the receipt, where the fee is one of an earlier stay. */
  orderId?: string | null
}

/** What the fee is known by; what a car owes for the stay may have changed meanwhile. */
export const toFee = ({ carInfo, orderId }: ParkingFee) =>
  orderId ? feeOfReceipt(orderId, carInfo.memberId ?? '') : feeOfStay(carInfo)
