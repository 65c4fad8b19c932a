import { resetTabs } from '@/core/homePage'
import { i18n } from '@/core/language/i18n'
import { NavigationService } from '@/core/navigation'
import { store } from '@/core/state'
import { useSpending } from '@/features/account/spending/spendOnce'
import type { CarInfo } from '@/features/parking/car/carInfo'
import { memberParkingActions } from '@/features/parking/member/memberParkingActions'
import { paidFees } from '@/features/parking/member/paidFees'
import { refreshParkedCars } from '@/features/parking/member/refreshParkedCars'
import type { FeePayment } from '@/features/parking/service/parkingGateway'
import { useDialogs } from '@/ui/dialogs/dialogs'
import type { payByCard, payByWeChat } from './feePayments'
import { getFeeSpending } from './feeSpending'
import { type ParkingFee, toFee } from './parkingFee'
import { PARKING_PAYMENT_SUCCESS, type ParkingPaymentStatus } from './parkingPaymentStatus'
import { paymentFailureTexts } from './paymentFailureTexts'

/** What the member still owes. A success is in front, which no alert may cover. */
function refreshDebt({ memberId, verifyToken }: CarInfo) {
  // The token is not kept beside a payment that outlasts the app.
  const token = verifyToken ?? store.getState().verifyToken.verifyToken
  if (!memberId || !token) return
  const member = { memberId, verifyToken: token }
  store.dispatch(memberParkingActions.getAutopayStatus(member, { isSilent: true }))
}

/** Leads from a fee that is paid to the car parks. */
function showParking({ carInfo }: ParkingFee) {
  if (carInfo.isBadDebt) {
    refreshDebt(carInfo)
    const navigator = NavigationService.getNavigator()
    if (navigator) resetTabs(navigator)
  } else {
    store.dispatch(memberParkingActions.updateGracePeriod(carInfo))
  }
  void refreshParkedCars(carInfo)
  NavigationService.navigate('Parking')
}

type Answer = Awaited<ReturnType<typeof payByCard | typeof payByWeChat>>

/** For the pages that take a parking fee. */
export function useFeePayment() {
  const spend = useSpending()
  const { alert } = useDialogs()

  /** Leads on from a success, and tells of a failure. */
  function finish(fee: ParkingFee, status: ParkingPaymentStatus) {
    const text = paymentFailureTexts[status]
    if (status === PARKING_PAYMENT_SUCCESS) showParking(fee)
    else if (text) void alert(i18n.t(text))
  }

  async function pay(fee: ParkingFee, send: (payment: FeePayment) => Promise<Answer>) {
    // A page that was open before may still show it.
    if (await paidFees.has(toFee(fee))) return finish(fee, PARKING_PAYMENT_SUCCESS)
    const { amount, carParkId, mallId, carPlate: lpn } = fee.carInfo
    const orderReference = fee.orderId ?? null
    const answer = await spend(getFeeSpending(fee), memberId =>
      send({ memberId, amount, carParkId, mallId, lpn, orderReference }),
    )
    if (answer === 'done') finish(fee, PARKING_PAYMENT_SUCCESS)
    else if (answer !== 'told') finish(fee, answer.status)
  }
  return { pay, finish }
}
