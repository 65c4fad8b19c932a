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

/** What the pages know of a car that pay for its stay or make it free. */
export type CarInfo = Stay & {
  mallName?: string
  /** The fee of an earlier stay, which could not be collected from this member. */
  isBadDebt?: boolean
  memberId?: MemberId
  verifyToken?: string
}

/** What the pages get on which a parked car is given free hours. */
export type FreeHoursParams = {
  carInfo: CarInfo
  /** Write-only. The car's place among the member's parked ones. */
  parkedCarIndex: number
  /** What to spend for how many hours, where they are for spending. */
  redeemHoursList: ReturnType<typeof getRedeemHoursList>
  goToParkingOffersWebView?: () => void
  /** Lets the member's parking, from where the page was opened, go on (true) or rest (false). */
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
