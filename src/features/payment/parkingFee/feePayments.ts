import { isAnyOf, type UnknownAction } from '@reduxjs/toolkit'
import { answered } from '@/core/runWorkers'
import { store } from '@/core/state'
import type { SpendingNote } from '@/features/account/spending/spendingNotes'
import type { Elsewhere } from '@/features/account/spending/spendOnce'
import { getApiRequireLang, getBuyerType } from '@/features/cards/gateway/paymentUtils'
import { onlinePayment, onlinePaymentActions } from '@/features/parking/fee/onlinePaymentActions'
import {
  PARKING_PAYMENT_SUCCESS,
  type ParkingPaymentStatus,
} from '@/features/parking/fee/parkingPaymentStatus'
import { memberParkingActions } from '@/features/parking/member/memberParkingActions'
import { paidFees } from '@/features/parking/member/paidFees'
import type { CardPayment, FeePayment } from '@/features/parking/service/parkingGateway'
import { openWeChat } from '@/features/payment/weChat/openWeChat'
import { WECHAT_PAYMENT_TYPE_PARKING } from '@/features/payment/weChat/weChatPurposes'
import { type ParkingFee, toFee } from './parkingFee'
import { weChatPaymentActions, weChatSession } from './weChatPaymentActions'

/** What a payment of a fee answers with that has not gone through yet, or never will. */
type Refusal = { status: ParkingPaymentStatus }

const isOutcome = isAnyOf(onlinePayment.succeeded, onlinePayment.failed)

/** Fails where no answer tells how the payment stands: whoever took that for a refusal would pay again. */
async function findStatus(fee: ParkingFee, request: UnknownAction): Promise<ParkingPaymentStatus> {
  const answer = await answered(store.dispatch(request))
  if (!isOutcome(answer)) throw new Error('The member has logged out')
  const { status, error } = answer.payload
  // eslint-disable-next-line @typescript-eslint/only-throw-error -- as the request has failed
  if (error) throw error
  if (status === PARKING_PAYMENT_SUCCESS) {
    await paidFees.add(toFee(fee))
    // The member may have gone on to a page that shows the car.
    if (!fee.carInfo.isBadDebt) {
      store.dispatch(memberParkingActions.updateGracePeriod(fee.carInfo))
    }
  }
  return status
}

export async function payByCard(
  fee: ParkingFee,
  payment: CardPayment,
): Promise<Refusal | undefined> {
  const request = onlinePaymentActions.requestTokenizedOnlinePayment(payment)
  const status = await findStatus(fee, request)
  return status === PARKING_PAYMENT_SUCCESS ? undefined : { status }
}

/** Nothing is taken before WeChat has opened. */
export async function payByWeChat(
  { carInfo, orderId }: ParkingFee,
  payment: FeePayment,
): Promise<Refusal | Elsewhere> {
  store.dispatch(onlinePaymentActions.resetPaymentResult())
  const locale = getApiRequireLang(store.getState().settings.vipLanguage)
  const order = { ...payment, locale, deviceType: getBuyerType() }
  const request = weChatPaymentActions.startOneTimeWeChatPayment(order)
  const answer = await answered(store.dispatch(request))
  const { orderId: reference, prepayid } = weChatSession.loaded.match(answer) ? answer.payload : {}
  if (!reference || !prepayid) return { status: 'FAILED' }
  // The token that names a member to the car parks stays out of the phone's storage.
  const page: ParkingFee = { carInfo: { ...carInfo, verifyToken: undefined }, orderId }
  return {
    goOn: () => openWeChat(WECHAT_PAYMENT_TYPE_PARKING, prepayid),
    weChat: { reference, page },
  }
}

/** How a payment stands that WeChat was to take: "PROCESSING" also while nobody can tell. */
export function findWeChatStatus(
  fee: ParkingFee,
  { memberId, weChat }: SpendingNote,
): Promise<ParkingPaymentStatus> {
  const order = { memberId, orderId: weChat?.reference ?? null }
  const request = onlinePaymentActions.checkOnlinePaymentStatus(order)
  return findStatus(fee, request).catch(() => 'PROCESSING')
}
