import dayjs from 'dayjs'
import customParseFormat from 'dayjs/plugin/customParseFormat'
import type { LangText } from '@/core/database/records'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { flag, id, number, optional, or, shape, text, type ValueOf } from '@/core/requests/readers'

dayjs.extend(customParseFormat)

/** A parked car as the car parks report it. */
export const reportedCar = shape({
  /** The plate, which may be missing where the car came in by card. */
  lpn: or(text, ''),
  mallId: number,
  carParkId: id,
  /** "DD-MM-YYYY HH:mm:ss" */
  driveInTime: optional(text),
  /** How long it has been there, as "HH:mm". */
  parkingTime: optional(text),
  /** The parking fee still to pay, which the car park reckons; "-" when it is not known. */
  outstandingAmt: or<number | string>(number, '-'),
  /** The free minutes that receipts and points have brought so far. */
  redeemedMins: optional(number),
  redeemedBonusMins: optional(number),
  /** It takes neither free hours nor a payment in the app. */
  notAvailableForRedeem: optional(flag),
  /** Either tells that the fee is settled elsewhere. */
  paymentSettle: optional(flag),
  paymentInVuvevi: optional(flag),
  /** Of a car that came in by card: 1 Octopus, 2 credit card, 3 UnionPay. */
  cardType: optional(number),
  cardNo: optional(text),
  /** The contactless service knows the car. */
  validationStatus: optional(flag),
  floor: optional(text),
  bayNo: optional(text),
})
export type ReportedCar = ValueOf<typeof reportedCar>

/** A member's parked car, with the names and abilities of its car park. */
export type ParkedCar = ReportedCar & {
  isPayByBonusPointAvailable: boolean
  isReceiptUploadAvailable: boolean
  isOnlinePaymentAvailable: boolean
  isCheckoutAvailable: boolean
  isCheckoutSupported: boolean
  isUploadReceiptSupported: boolean
  isBonusRedeemded: boolean
  hasUploadedReceipt: boolean
  paymentAlreadySettled: boolean
  /** The car park's page of offers. */
  contentUrl: LangText | null
  parkingName: LangText | null
  mallName: LangText | null
  /** The free time granted so far. */
  freeParkingRedeemed: string
}

type DescribedCar = ReportedCar & Partial<ParkedCar>

export type ParkingInfo = ReturnType<typeof describe>

function describe(car: DescribedCar) {
  const driveIn = dayjs(car.driveInTime ?? '', 'DD-MM-YYYY HH:mm:ss')
  const driveInAs = (format: string) => (driveIn.isValid() ? driveIn.format(format) : '-')
  return {
    driveIn: driveInAs('HH:mm'),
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
    driveInDateTime: driveInAs('HH:mm, YYYY-MM-DD'),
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
export function getParkingInfo(car: DescribedCar): ParkingInfo
export function getParkingInfo(car: DescribedCar | null): ParkingInfo | null
export function getParkingInfo(car: DescribedCar | null): ParkingInfo | null {
  return car && describe(car)
}
