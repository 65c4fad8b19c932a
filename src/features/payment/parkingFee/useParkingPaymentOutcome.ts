import { useNavigation } from '@react-navigation/native'
import { useRef, useState } from 'react'
import { resetTabs } from '@/core/homePage'
import { i18n } from '@/core/language/i18n'
import { NavigationService } from '@/core/navigation'
import { answered } from '@/core/runWorkers'
import { store } from '@/core/state'
import type { CarInfo } from '@/features/parking/car/carInfo'
import { autopayStatus, memberParkingActions } from '@/features/parking/member/memberParkingActions'
import { refreshParkedCars } from '@/features/parking/member/refreshParkedCars'
import { useDialogs } from '@/ui/dialogs/dialogs'
import { PARKING_PAYMENT_SUCCESS, type ParkingPaymentStatus } from './parkingPaymentStatus'
import { paymentFailureTexts } from './paymentFailureTexts'

/** What the member owes for earlier stays; nothing while nobody can tell. */
async function findDebt({ memberId, verifyToken }: CarInfo): Promise<number | undefined> {
  // The token is not kept beside an order that outlasts the app.
  const token = verifyToken ?? store.getState().verifyToken.verifyToken
  if (!memberId || !token) return undefined
  const request = memberParkingActions.getAutopayStatus({ memberId, verifyToken: token })
  const answer = await answered(store.dispatch(request))
  if (!autopayStatus.loaded.match(answer)) return undefined
  const { memId, outstandingAmt } = answer.payload.data
  return String(memId) === String(memberId) ? outstandingAmt : undefined
}

/** Whether the fee is still to be paid; nothing while nobody can tell. */
async function findIsOwed(carInfo: CarInfo): Promise<boolean | undefined> {
  const cars = await refreshParkedCars(carInfo)
  if (carInfo.isBadDebt) {
    const debt = await findDebt(carInfo)
    return debt === undefined ? undefined : debt !== 0
  }
  return cars && cars.find(({ lpn }) => lpn === carInfo.carPlate)?.outstandingAmt !== 0
}

/** Goes on after each payment of the page's fee, and knows whether one has succeeded. */
export function useParkingPaymentOutcome(pageCar: CarInfo | undefined) {
  const navigation = useNavigation()
  const { alert } = useDialogs()
  const [isPaid, setIsPaid] = useState(false)
  const [knownCar, setKnownCar] = useState(pageCar)
  /** The answer to a payment was lost, so that the fee may be paid. */
  const isUnsure = useRef(false)
  // The page may still be open from the last fee when the next one is to be paid.
  if (pageCar !== knownCar) {
    setKnownCar(pageCar)
    setIsPaid(false)
  }

  function leave({ carPlate, isBadDebt }: CarInfo) {
    setIsPaid(true)
    if (isBadDebt) resetTabs(navigation)
    else store.dispatch(memberParkingActions.updateGracePeriod(carPlate))
    NavigationService.navigate('Parking')
  }

  /** Goes on where nothing is owed any more. */
  async function checkFee(carInfo: CarInfo): Promise<boolean | undefined> {
    const isOwed = await findIsOwed(carInfo)
    if (isOwed !== undefined) isUnsure.current = false
    if (isOwed === false) leave(carInfo)
    return isOwed
  }

  /** To be asked before each payment: answers whether the member may pay now. */
  const isStillOwed = async (carInfo: CarInfo) =>
    !isUnsure.current || (await checkFee(carInfo)) === true

  async function handlePaymentStatusChange(
    status: ParkingPaymentStatus,
    carInfo: CarInfo,
    isAnswerLost = false,
  ) {
    const hasSucceeded = status === PARKING_PAYMENT_SUCCESS
    if (hasSucceeded) setIsPaid(true)
    if (hasSucceeded && !carInfo.isBadDebt) {
      void refreshParkedCars(carInfo)
      return leave(carInfo)
    }
    if (hasSucceeded || status === 'FAILED') {
      isUnsure.current = isAnswerLost
      const isOwed = await checkFee(carInfo)
      // The request itself has told of a lost connection, and more is not known.
      if (isOwed === false || isUnsure.current) return
    }
    const text = paymentFailureTexts[status]
    if (text) void alert(i18n.t(text))
  }

  return { isPaid, isStillOwed, handlePaymentStatusChange }
}
