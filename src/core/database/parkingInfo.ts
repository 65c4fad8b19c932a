import dayjs from 'dayjs'
import customParseFormat from 'dayjs/plugin/customParseFormat'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import type { LangText } from './records'

dayjs.extend(customParseFormat)

/** A member's parked car, with the names and abilities of its car park added by the parking feature. */
export type ParkedCar = {
  /** The plate. */
  lpn: string
  /** "DD-MM-YYYY HH:mm:ss" */
  driveInTime?: string | null
  parkingTime?: string | null
  /** The fee still to pay; "-" when it is not known. */
  outstandingAmt: number | string
  isPayByBonusPointAvailable: boolean
  isReceiptUploadAvailable: boolean
  isOnlinePaymentAvailable: boolean
  isCheckoutAvailable: boolean
  isCheckoutSupported: boolean
  isUploadReceiptSupported: boolean
  isBonusRedeemded: boolean
  hasUploadedReceipt: boolean
  paymentAlreadySettled: boolean
  contentUrl: LangText | null
  parkingName: LangText | null
  mallName: LangText | null
  mallId: number
  carParkId: number | string
  /** Of a car that came in by card: 1 Octopus, 2 credit card, 3 UnionPay. */
  cardType?: number
  cardNo?: string
  /** The contactless service knows the car. */
  validationStatus?: boolean
  notAvailableForRedeem: boolean
  /** The free time granted so far. */
  freeParkingRedeemed: string
}

/** What the car parks tell by themselves. */
type ReportedCar = Partial<ParkedCar> &
  Pick<ParkedCar, 'lpn' | 'outstandingAmt' | 'mallId' | 'carParkId'>

export type ParkingInfo = ReturnType<typeof describe>

function describe(car: ReportedCar) {
  const driveIn = car.driveInTime ? dayjs(car.driveInTime, 'DD-MM-YYYY HH:mm:ss') : null
  return {
    driveIn: driveIn?.format('HH:mm') ?? '-',
    parkingTime: car.parkingTime || '-',
    amount: car.outstandingAmt,
    isPayByBonusPointAvailable: car.isPayByBonusPointAvailable,
    isReceiptUploadAvailable: car.isReceiptUploadAvailable,
    isOnlinePaymentAvailable: car.isOnlinePaymentAvailable,
    isCheckoutAvailable: car.isCheckoutAvailable,
    isCheckoutSupported: car.isCheckoutSupported,
    isUploadReceiptSupported: car.isUploadReceiptSupported,
    isBonusRedeemded: car.isBonusRedeemded,
    hasUploadedReceipt: car.hasUploadedReceipt,
    paymentAlreadySettled: car.paymentAlreadySettled,
    parkingOffersWebViewUrl: getInfoByLanguageObj(car.contentUrl),
    parkingName: getInfoByLanguageObj(car.parkingName),
    carPlate: car.lpn,
    mallName: getInfoByLanguageObj(car.mallName),
    driveInDateTime: driveIn?.format('HH:mm, YYYY-MM-DD') ?? '-',
    mallId: car.mallId,
    carParkId: car.carParkId,
    cardType: car.cardType,
    cardNo: car.cardNo,
    validationStatus: car.validationStatus,
    notAvailableForRedeem: car.notAvailableForRedeem,
    freeParkingRedeemed: car.freeParkingRedeemed,
  }
}

/** What the parking screens show of a parked car, its texts in the interface language. */
export function getParkingInfo(car: ReportedCar): ParkingInfo
export function getParkingInfo(car: ReportedCar | null): ParkingInfo | null
export function getParkingInfo(car: ReportedCar | null): ParkingInfo | null {
  return car && describe(car)
}
