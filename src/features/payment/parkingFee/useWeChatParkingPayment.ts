import { useEffect, useEffectEvent } from 'react'
import type { ScreenProps } from '@/core/navigation'
import { answered } from '@/core/runWorkers'
import { WECHAT_PAYMENT_TYPE_PARKING } from '@/core/settings/appConstants'
import { store } from '@/core/state'
import { useSingleRun } from '@/core/useSingleRun'
import type { CarInfo } from '@/features/parking/car/carInfo'
import { getApiRequireLang, getBuyerType } from '@/features/payment/gateway/paymentUtils'
import { requireMemberId } from '@/features/payment/gateway/requireMemberId'
import { payWithWeChat } from '@/features/payment/weChat/payWithWeChat'
import { getWeChatOrder } from '@/features/payment/weChat/weChatOrders'
import { askWeChatOrder, awaitWeChatOrder } from './askWeChatOutcome'
import { onlinePaymentActions } from './onlinePaymentActions'
import { isSameFee, type ParkingFee } from './parkingFee'
import type { ParkingPaymentStatus } from './parkingPaymentStatus'
import type { useParkingPaymentOutcome } from './useParkingPaymentOutcome'
import { weChatPaymentActions, weChatSession } from './weChatPaymentActions'

type OnOutcome = (status: ParkingPaymentStatus, carInfo: CarInfo) => Promise<void>
type Outcome = Pick<
  ReturnType<typeof useParkingPaymentOutcome>,
  'isStillOwed' | 'handlePaymentStatusChange'
>

/** The token that names a member to the car parks stays out of the phone's storage. */
const toKeptFee = ({ carInfo, orderId }: ParkingFee): ParkingFee => ({
  carInfo: { ...carInfo, verifyToken: undefined },
  orderId,
})

async function handOver({ carInfo, orderId }: ParkingFee, onOutcome: OnOutcome) {
  const memberId = await requireMemberId()
  if (!memberId) return
  const { amount, carParkId, mallId, carPlate } = carInfo
  store.dispatch(onlinePaymentActions.resetPaymentResult())
  const request = weChatPaymentActions.startOneTimeWeChatPayment({
    memberId,
    amount,
    carParkId,
    mallId,
    lpn: carPlate,
    locale: getApiRequireLang(store.getState().settings.vipLanguage),
    deviceType: getBuyerType(),
    orderReference: orderId ?? null,
  })
  const answer = await answered(store.dispatch(request))
  if (!answer) return
  const session = weChatSession.loaded.match(answer) ? answer.payload : null
  if (!session?.prepayid || !session.orderId) return onOutcome('FAILED', carInfo)
  const parkingFee = toKeptFee({ carInfo, orderId })
  const order = { reference: session.orderId, parkingFee }
  await payWithWeChat(WECHAT_PAYMENT_TYPE_PARKING, session.prepayid, order)
}

/** Lets WeChat take a parking fee, and asks how that has ended when the member comes back. */
export function useWeChatParkingPayment(
  { navigation, route }: ScreenProps<'OnlinePaymentSelectPage'>,
  fee: ParkingFee | undefined,
  { handlePaymentStatusChange: onOutcome, ...outcome }: Outcome,
) {
  /** Members may have paid and come back without WeChat's link. Answers whether they may pay now. */
  async function isStillOwed(): Promise<boolean> {
    if (fee && !(await outcome.isStillOwed(fee.carInfo))) return false
    const order = await getWeChatOrder(WECHAT_PAYMENT_TYPE_PARKING)
    if (!fee || !order?.parkingFee || !isSameFee(order.parkingFee, fee)) return true
    const memberId = await requireMemberId()
    if (!memberId) return false
    const status = await askWeChatOrder({ memberId, orderId: order.reference })
    if (status === 'SUCCESS') await onOutcome(status, fee.carInfo)
    return status !== undefined && status !== 'SUCCESS'
  }

  const [payByOneTimePaymentWeChatCard, isPaying] = useSingleRun(async () => {
    if (fee && (await isStillOwed())) await handOver(fee, onOutcome)
  })

  const [tellOutcome, isReturning] = useSingleRun(async () => {
    const memberId = await requireMemberId()
    if (!memberId) return
    const order = await getWeChatOrder(WECHAT_PAYMENT_TYPE_PARKING)
    const paidFee = order?.parkingFee
    // Somebody may follow the link a second time, when there is nothing left to show.
    if (!paidFee) return fee ? undefined : navigation.goBack()
    const isShown = fee !== undefined && isSameFee(fee, paidFee)
    if (!isShown) navigation.setParams(paidFee)
    const status = await awaitWeChatOrder({ memberId, orderId: order.reference })
    if (status) await onOutcome(status, (isShown ? fee : paidFee).carInfo)
  })

  const { outTradeNo } = route.params
  const handleReturn = useEffectEvent(() => {
    navigation.setParams({ outTradeNo: undefined })
    void tellOutcome()
  })
  useEffect(() => {
    if (outTradeNo) handleReturn()
  }, [outTradeNo])

  return { payByOneTimePaymentWeChatCard, isStillOwed, isAtWork: isPaying || isReturning }
}
