import dayjs from 'dayjs'
import customParseFormat from 'dayjs/plugin/customParseFormat'
import type { LangText } from '@/core/database/records'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { flag, id, number, optional, or, shape, text, type ValueOf } from '@/core/requests/readers'

dayjs.extend(customParseFormat)

export const reportedCar = shape({
  /** May be missing if the car came in by card. */
  lpn: or(text, ''),
  mallId: number,
  carParkId: id,
  /** "DD-MM-YYYY HH:mm:ss" */
  driveInTime: optional(text),
  /** The parking time so far, "HH:mm". */
  parkingTime: optional(text),
  /** The current fee, calculated by the car park; "-" if it is unknown. */
  outstandingAmt: or<number | string>(number, '-'),
  /** The free minutes so far, for receipts and for points. */
  redeemedMins: optional(number),
  redeemedBonusMins: optional(number),
  /** Neither free hours nor a payment in the app are possible. */
  notAvailableForRedeem: optional(flag),
  /** Either of them means that the fee is paid elsewhere. */
  paymentSettle: optional(flag),
  paymentInVuvevi: optional(flag),
  /** For a car that came in by card: 1 Octopus, 2 credit card, 3 UnionPay. */
  cardType: optional(number),
  cardNo: optional(text),
  /** Whether the contactless service has the car. */
  validationStatus: optional(flag),
  floor: optional(text),
  bayNo: optional(text),
})
export type ReportedCar = ValueOf<typeof reportedCar>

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
  /** The web page with the car park's offers. */
  contentUrl: LangText | null
  parkingName: LangText | null
  mallName: LangText | null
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

export function getParkingInfo(car: DescribedCar): ParkingInfo
export function getParkingInfo(car: DescribedCar | null): ParkingInfo | null
export function getParkingInfo(car: DescribedCar | null): ParkingInfo | null {
  return car && describe(car)
}
