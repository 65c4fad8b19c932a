import type { ParkingInfo } from '@/core/database/parkingInfo'
import type { MemberId } from '@/core/member/memberReplies'

type Stay = Pick<
  ParkingInfo,
  | 'carPlate'
  | 'parkingTime'
  | 'driveInDateTime'
  | 'amount'
  | 'mallId'
  | 'carParkId'
  | 'cardType'
  | 'cardNo'
  | 'parkingOffersWebViewUrl'
  | 'validationStatus'
>

/** The car whose fee is paid. */
export type CarInfo = Stay & {
  mallName?: string
  /** The fee of an earlier stay, which could not be collected from this member. */
  isBadDebt?: boolean
  memberId?: MemberId
  verifyToken?: string
}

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
