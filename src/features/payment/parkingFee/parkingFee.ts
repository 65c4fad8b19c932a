import type { CarInfo } from '@/features/parking/car/carInfo'
import { feeOfReceipt, feeOfStay } from '@/features/parking/member/paidFees'

export type ParkingFee = {
  carInfo: CarInfo
  /** The number of the receipt, for the fee of an earlier stay. */
  orderId?: string | null
}

/** The identity of the fee. It does not include the amount, which may have changed. */
export const toFee = ({ carInfo, orderId }: ParkingFee) =>
  orderId ? feeOfReceipt(orderId, carInfo.memberId ?? '') : feeOfStay(carInfo)
