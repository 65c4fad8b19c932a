import type { MemberId } from '@/core/member/memberReplies'
import type { getRedeemHoursList } from '@/features/parking/rules/parkingGifts'
import {
  getParkingInfo,
  type ParkedCar,
  type ParkingInfo,
} from '@/features/parking/rules/parkingInfo'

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

export type CarInfo = Stay & {
  mallName?: string
  /** The unpaid fee of an earlier stay of this member. */
  isBadDebt?: boolean
  memberId?: MemberId
  verifyToken?: string
}

export type FreeHoursParams = {
  carInfo: CarInfo
  /** Write-only. The position of the car in the list of parked cars. */
  parkedCarIndex: number
  redeemHoursList: ReturnType<typeof getRedeemHoursList>
  goToParkingOffersWebView?: () => void
  /** Lets the updates of the parked cars continue (true) or pause (false). */
  callback: (canRefresh: boolean) => void
}

export function createCarInfo(car: ParkedCar): CarInfo {
  const info = getParkingInfo(car)
  return {
    carPlate: info.carPlate,
    mallName: info.mallName,
    mallId: info.mallId,
    carParkId: info.carParkId,
    parkingTime: info.parkingTime,
    driveInDateTime: info.driveInDateTime,
    amount: info.amount,
    cardType: info.cardType,
    cardNo: info.cardNo,
    validationStatus: info.validationStatus,
    parkingOffersWebViewUrl: info.parkingOffersWebViewUrl,
  }
}
