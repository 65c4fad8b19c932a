import { briefly } from '@/core/briefly'
import type { LangText } from '@/core/database/records'
import { logFailure } from '@/core/reports/reportFailure'
import { mallDBHelper } from '@/features/malls/records/mallDBHelper'
import { withoutPaidFee } from '@/features/parking/member/paidFees'
import { parkingDBHelper } from '@/features/parking/vacancies/parkingDBHelper'
import { toParkingDuration } from './parkingDuration'
import type { ParkedCar, ReportedCar } from './parkingInfo'
import { canMall, hasCheckout } from './parkingMalls'

const noTexts: LangText = { en: '', tc: '', sc: '' }

function findAbilities(car: ReportedCar) {
  const { mallId, carParkId, outstandingAmt, redeemedMins = 0, redeemedBonusMins = 0 } = car
  const isServed = !car.notAvailableForRedeem
  const isSettledElsewhere = isServed && Boolean(car.paymentSettle || car.paymentInVuvevi)
  const paymentAlreadySettled = isServed && outstandingAmt === 0
  const isBonusRedeemded = isServed && redeemedBonusMins !== 0
  const hasUploadedReceipt = isServed && redeemedMins !== 0
  const isOpen = !isSettledElsewhere && !paymentAlreadySettled
  const takesPayment =
    car.validationStatus === true && !isSettledElsewhere && canMall(mallId, 'onlinePayment')
  const isCheckoutSupported = hasCheckout(carParkId)
  const isUploadReceiptSupported = canMall(mallId, 'receiptUpload')
  return {
    paymentAlreadySettled,
    isBonusRedeemded,
    hasUploadedReceipt,
    isPayByBonusPointAvailable: isOpen && !isBonusRedeemded && canMall(mallId, 'bonusPoints'),
    isOnlinePaymentAvailable: !paymentAlreadySettled && takesPayment,
    isCheckoutAvailable: takesPayment && isCheckoutSupported,
    isReceiptUploadAvailable: isOpen && !hasUploadedReceipt && isUploadReceiptSupported,
    isCheckoutSupported,
    isUploadReceiptSupported,
  }
}

/** The car is shown soon, even if the file of its mall takes long or can't be loaded. */
const refreshCarParks = (mallId: number) =>
  briefly(
    parkingDBHelper
      .fetchMallParkingFromServer(mallId, { isSilent: true })
      .catch(logFailure('The car parks could not be brought up to date')),
  )

async function enrich(reported: ReportedCar): Promise<ParkedCar> {
  const car = await withoutPaidFee(reported)
  const { mallId, carParkId, notAvailableForRedeem = false } = car
  const freeMinutes = (car.redeemedMins ?? 0) + (car.redeemedBonusMins ?? 0)
  const hasFreeTime = !notAvailableForRedeem && freeMinutes !== 0
  await refreshCarParks(mallId)
  const [carPark] = [
    ...parkingDBHelper.getParkingInfo(mallId, Number(carParkId)),
    ...parkingDBHelper.getParkingListByMall(mallId),
  ]
  return {
    ...car,
    ...findAbilities(car),
    outstandingAmt: notAvailableForRedeem ? '-' : car.outstandingAmt,
    freeParkingRedeemed: hasFreeTime ? toParkingDuration(freeMinutes) : '-',
    mallName: mallDBHelper.getMallObjById(mallId)?.mallName ?? noTexts,
    contentUrl: carPark?.content_url ?? noTexts,
    parkingName: carPark?.parking_name ?? noTexts,
  }
}

export const enrichParkedCarList = (cars: readonly ReportedCar[]): Promise<ParkedCar[]> =>
  Promise.all(cars.map(enrich))
