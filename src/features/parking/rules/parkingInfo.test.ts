import { i18n } from '@/core/language/i18n'
import { getParkingInfo, type ParkedCar } from './parkingInfo'

const car: ParkedCar = {
  lpn: 'AB1234',
  driveInTime: '05-03-2021 14:07:00',
  parkingTime: '01:20',
  outstandingAmt: 24,
  isPayByBonusPointAvailable: true,
  isReceiptUploadAvailable: true,
  isOnlinePaymentAvailable: true,
  isCheckoutAvailable: false,
  isCheckoutSupported: false,
  isUploadReceiptSupported: true,
  isBonusRedeemded: false,
  hasUploadedReceipt: false,
  paymentAlreadySettled: false,
  contentUrl: { en: 'https://parking.example/en', tc: '', sc: '' },
  parkingName: { en: 'Harbour Car Park', tc: '海濱停車場', sc: '海滨停车场' },
  mallName: null,
  mallId: 3,
  carParkId: 31,
  notAvailableForRedeem: false,
  freeParkingRedeemed: '-',
}

test('describes a parked car in the interface language', () => {
  i18n.locale = 'tc'
  expect(getParkingInfo(car)).toMatchObject({
    carPlate: 'AB1234',
    amount: 24,
    driveIn: '14:07',
    driveInDateTime: '14:07, 2021-03-05',
    parkingTime: '01:20',
    parkingName: '海濱停車場',
    parkingOffersWebViewUrl: '',
    mallName: '',
  })
})

test('shows a dash for times that are not known, and nothing for no car', () => {
  const unknown = { driveIn: '-', driveInDateTime: '-', parkingTime: '-' }
  expect(getParkingInfo({ ...car, driveInTime: '', parkingTime: undefined })).toMatchObject(unknown)
  expect(getParkingInfo(null)).toBeNull()
})
