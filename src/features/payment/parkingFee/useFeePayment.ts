import { CommonActions, type NavigationProp, useNavigation } from '@react-navigation/native'
import { resetTabs } from '@/core/homePage'
import { i18n } from '@/core/language/i18n'
import { NavigationService, type ParamList, type RouteName } from '@/core/navigation'
import { store } from '@/core/state'
import { whenInFront } from '@/core/whenInFront'
import { forgetSpending } from '@/features/account/spending/spendingNotes'
import { useSpending } from '@/features/account/spending/useSpending'
import type { CarInfo } from '@/features/parking/car/carInfo'
import {
  PARKING_PAYMENT_SUCCESS,
  type ParkingPaymentStatus,
} from '@/features/parking/fee/parkingPaymentStatus'
import { paymentFailureTexts } from '@/features/parking/fee/paymentFailureTexts'
import { memberParkingActions } from '@/features/parking/member/memberParkingActions'
import { paidFees } from '@/features/parking/member/paidFees'
import { refreshParkedCars } from '@/features/parking/member/refreshParkedCars'
import type { FeePayment } from '@/features/parking/service/parkingGateway'
import { useDialogs } from '@/ui/dialogs/dialogs'
import { type payByCard, type payByWeChat, startGracePeriod } from './feePayments'
import { getFeeSpending, isSettled } from './feeSpending'
import { type ParkingFee, toFee } from './parkingFee'

/** Updates the member's unpaid fees. Silent, as no alert may cover the success of the payment. */
function refreshDebt({ memberId, verifyToken }: CarInfo) {
  // The token was not stored with a payment that has survived a restart.
  const token = verifyToken ?? store.getState().verifyToken.verifyToken
  if (!memberId || !token) return
  const member = { memberId, verifyToken: token }
  store.dispatch(memberParkingActions.getAutopayStatus(member, { isSilent: true }))
}

type Navigation = Pick<NavigationProp<ParamList>, 'dispatch'>

const paymentPages: RouteName[] = ['OnlinePaymentSelectPage', 'OnlinePayment']

/** Closes the payment pages. If WeChat's link has opened them, there may be no parking page below. */
function closePaymentPages(navigation: Navigation) {
  navigation.dispatch(state => {
    const routes = state.routes.filter(({ name }) => !paymentPages.includes(name))
    return CommonActions.reset({ ...state, routes, index: routes.length - 1 })
  })
}

/** Opens the parking page after a payment; for a parked car, it shows the car. */
function showParking({ carInfo }: ParkingFee, navigation: Navigation) {
  if (carInfo.isBadDebt) {
    refreshDebt(carInfo)
    resetTabs(navigation)
    NavigationService.navigate('Parking')
  } else {
    closePaymentPages(navigation)
    NavigationService.navigate('Parking', { tabIndex: 1 })
  }
}

type Answer = Awaited<ReturnType<typeof payByCard | typeof payByWeChat>>

export function useFeePayment() {
  const spend = useSpending()
  const navigation = useNavigation<NavigationProp<ParamList>>()
  const { alert } = useDialogs()

  async function finish(fee: ParkingFee, status: ParkingPaymentStatus) {
    if (status === PARKING_PAYMENT_SUCCESS) await forgetSpending(getFeeSpending(fee))
    // A refusal may mean that the fee has increased.
    void refreshParkedCars(fee.carInfo)
    const text = paymentFailureTexts[status]
    if (status === PARKING_PAYMENT_SUCCESS) showParking(fee, navigation)
    else if (text) void alert(i18n.t(text))
  }

  async function pay(fee: ParkingFee, send: (payment: FeePayment) => Promise<Answer>) {
    // The fee may have been paid after this page was opened.
    if (await paidFees.has(toFee(fee))) return finish(fee, PARKING_PAYMENT_SUCCESS)
    const { amount, carParkId, mallId, carPlate: lpn } = fee.carInfo
    const orderReference = fee.orderId ?? null
    const answer = await spend(getFeeSpending(fee), memberId =>
      send({ memberId, amount, carParkId, mallId, lpn, orderReference }),
    )
    if (answer === 'done' || answer === 'doneBefore') await finish(fee, PARKING_PAYMENT_SUCCESS)
    else if (answer !== 'told') {
      // A fee that was paid elsewhere is refused, too. Members who are locked out until they have paid could
      // then never leave the page.
      const isPaid = await isSettled(fee)
      if (isPaid) startGracePeriod(fee)
      await whenInFront(navigation)
      await finish(fee, isPaid ? PARKING_PAYMENT_SUCCESS : answer.status)
    }
  }
  return { pay, finish }
}
