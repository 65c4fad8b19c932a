import type { ParkedCar } from '@/features/parking/rules/parkingInfo'

/** For tests: a car with a fee, for which everything is possible. */
export const parkedCar: ParkedCar = {
  lpn: 'QE1068',
  mallId: 5,
  carParkId: 51,
  driveInTime: '25-12-2026 12:05:00',
  parkingTime: '01:40',
  outstandingAmt: 32,
  redeemedMins: 0,
  redeemedBonusMins: 0,
  notAvailableForRedeem: false,
  validationStatus: true,
  isPayByBonusPointAvailable: true,
  isReceiptUploadAvailable: true,
  isOnlinePaymentAvailable: true,
  isCheckoutAvailable: true,
  isCheckoutSupported: true,
  isUploadReceiptSupported: true,
  isBonusRedeemded: false,
  hasUploadedReceipt: false,
  paymentAlreadySettled: false,
  contentUrl: { en: '', tc: '', sc: '' },
  parkingName: { en: 'Solane Place Atrium', tc: '晴嵐坊中庭', sc: '晴岚坊中庭' },
  mallName: { en: 'Solane Place', tc: '晴嵐坊', sc: '晴岚坊' },
  freeParkingRedeemed: '-',
}
