import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { NavigationService } from '@/core/navigation'
import type { CarInfo } from '@/features/parking/car/carInfo'
import type { AutopayReply, OutstandingRecord } from '@/features/parking/service/autopayService'
import type { AutopayMember } from './memberParkingActions'
import { findAutopayMember } from './switchAutopay'

type OutstandingFee = Required<Pick<AutopayReply, 'outstandingAmt' | 'outstandingRecords'>>

const toCarInfo = (record: OutstandingRecord, amount: number, payer: AutopayMember): CarInfo => ({
  carPlate: record.lpn,
  mallName: getInfoByLanguageObj(record.mallName),
  parkingTime: 'n/a',
  driveInDateTime: record.driveOutTime,
  amount,
  mallId: record.mallId,
  carParkId: record.carParkId,
  cardType: record.cardType,
  cardNo: record.cardNo,
  validationStatus: record.validationStatus,
  parkingOffersWebViewUrl: 'n/a',
  /** Keeps the page on this fee, even if the car has another one now. */
  isBadDebt: true,
  ...payer,
})

/** A member who is locked out can't leave the payment. Returns whether there is a fee to pay. */
export async function payOutstandingFee(
  { outstandingAmt, outstandingRecords: [record] }: OutstandingFee,
  hideCancelButton: boolean,
): Promise<boolean> {
  const payer = await findAutopayMember()
  // Without a record, it is unknown what has to be paid.
  if (!record || !payer) return false
  NavigationService.open('OnlinePaymentSelectPage', {
    carInfo: toCarInfo(record, outstandingAmt, payer),
    orderId: record.receiptNo,
    hideCancelButton,
  })
  return true
}
