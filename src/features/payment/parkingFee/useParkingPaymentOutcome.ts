import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { resetTabs } from '@/core/homePage'
import { i18n, type TextKey } from '@/core/language/i18n'
import { NavigationService } from '@/core/navigation'
import { answered } from '@/core/runWorkers'
import { getUserLogin } from '@/core/session/session'
import { store } from '@/core/state'
import { autopayStatus, memberParkingActions } from '@/features/parking/member/memberParkingActions'
import { useDialogs } from '@/ui/dialogs/dialogs'
import type { CarInfo } from './parkingFee'
import { PARKING_PAYMENT_SUCCESS, type ParkingPaymentStatus } from './parkingPaymentStatus'

const notComplete = 'txt_default_payment_not_complete'
const invalidCard = 'txt_parking_registration_payment_invalid_card_error'

/** What members are told. A payment under way, and one that they have cancelled, need no words. */
const failureTexts: Partial<Record<ParkingPaymentStatus, TextKey>> = {
  FAILED: notComplete,
  INVALID_CAR_NUMBER: notComplete,
  INVALID_SECURITY_CODE: invalidCard,
  INVALID_EXPIRY_DATE: invalidCard,
}

async function refreshParkedCars({ carPlate, cardType, cardNo }: CarInfo) {
  const token = await getUserLogin()
  if (!token) return
  const car = { token, carPlate, cardType, cardNo }
  store.dispatch(memberParkingActions.refreshCarInfoAfterPayment(car))
}

/** Whether the member no longer owes anything for earlier stays. */
async function isDebtCleared({ memberId, verifyToken }: CarInfo): Promise<boolean> {
  // The token is not kept beside an order that outlasts the app.
  const token = verifyToken ?? store.getState().verifyToken.verifyToken
  if (!memberId || !token) return false
  const request = memberParkingActions.getAutopayStatus({ memberId, verifyToken: token })
  const answer = await answered(store.dispatch(request))
  if (!autopayStatus.loaded.match(answer)) return false
  const { memId, outstandingAmt } = answer.payload.data
  return String(memId) === String(memberId) && outstandingAmt === 0
}

/** Goes on after each payment of the page's fee, and knows whether one has succeeded. */
export function useParkingPaymentOutcome(pageCar: CarInfo | undefined) {
  const navigation = useNavigation()
  const { alert } = useDialogs()
  const [isPaid, setIsPaid] = useState(false)
  const [knownCar, setKnownCar] = useState(pageCar)
  // The page may still be open from the last fee when the next one is to be paid.
  if (pageCar !== knownCar) {
    setKnownCar(pageCar)
    setIsPaid(false)
  }

  async function handlePaymentStatusChange(status: ParkingPaymentStatus, carInfo: CarInfo) {
    const hasSucceeded = status === PARKING_PAYMENT_SUCCESS
    if (hasSucceeded) setIsPaid(true)
    // After a failure as well: when an answer was lost, the fee may be paid all the same.
    if (hasSucceeded || status === 'FAILED') {
      await refreshParkedCars(carInfo)
      if (carInfo.isBadDebt && (await isDebtCleared(carInfo))) {
        resetTabs(navigation)
        return NavigationService.navigate('Parking')
      }
    }
    if (hasSucceeded && !carInfo.isBadDebt) {
      store.dispatch(memberParkingActions.updateGracePeriod())
      NavigationService.navigate('Parking')
    }
    const text = failureTexts[status]
    if (text) void alert(i18n.t(text))
  }

  return { isPaid, handlePaymentStatusChange }
}
