import { i18n } from '@/core/language/i18n'
import { NavigationService } from '@/core/navigation'
import { getAlertText } from '@/core/requests/refusalText'
import { WECHAT_PAYMENT_TYPE_POINTCASH } from '@/core/settings/appConstants'
import { store } from '@/core/state'
import { ARRIVED, sendOnce } from '@/features/account/confirmation/sendOnce'
import { actionCreators as profileActions } from '@/features/account/profile/memberProfileActions'
import { getDeviceSize } from '@/features/payment/gateway/foodOrderingPaymentService'
import { PAYMENT_API_POINT_CASH_REDEEM_METHOD } from '@/features/payment/gateway/paymentApiConstants'
import {
  paymentGatewayService,
  type RewardPaymentReply,
} from '@/features/payment/gateway/paymentGatewayService'
import {
  PAYMENT_GATEWAY_RESPONSE_GATEWAY_FAIL_CODE,
  PAYMENT_GATEWAY_RESPONSE_SUCCESS_STATUS_CODE,
} from '@/features/payment/gateway/paymentGatewayStatusCodes'
import {
  checkIsMasterCard,
  checkIsUnionCard,
  checkIsVisaCard,
  getApiRequireLang,
} from '@/features/payment/gateway/paymentUtils'
import { CHECKOUT_ACTION } from '@/features/payment/gateway/paymentWebViewActions'
import { payWithWeChat } from '@/features/payment/weChat/payWithWeChat'
import type { RedeemInfo } from '@/features/redemption/redeemForm'
import { device } from '@/platform/device'
import { getPaymentRefusalText } from './paymentRefusal'
import {
  createTierRedemption,
  getItemId,
  getRecordsOf,
  type RedemptionOrder,
  type RedemptionResult,
} from './redemptionOrder'
import { findWeChatPayment } from './weChatPayment'

type Order = RedemptionOrder<RedeemInfo>

/** Pays the money of a reward by the means that the member has chosen; its points go with it. */
export async function payForReward(
  order: Order,
  skipPopToTop: boolean | undefined,
): Promise<RedemptionResult> {
  const { selectedCard, isCallFromWeChat } = order
  try {
    const earlier = await settleEarlierPayment(order)
    if (earlier) return earlier
    if (isCallFromWeChat) return await payByWeChat(order)
    if (checkIsVisaCard(selectedCard) || checkIsMasterCard(selectedCard)) {
      return await payAtBank(order, skipPopToTop)
    }
    if (checkIsUnionCard(selectedCard)) return await payByUnionPay(order)
    return { isDone: false }
  } catch (failure) {
    // The request's own alert tells of a lost connection.
    return { isDone: false, text: getAlertText(failure) }
  }
}

const isAgreed = ({ result }: RewardPaymentReply) =>
  result === PAYMENT_GATEWAY_RESPONSE_SUCCESS_STATUS_CODE

const refuse = (reply: RewardPaymentReply): RedemptionResult => ({
  isDone: false,
  text: getPaymentRefusalText(reply),
})

const createPayment = (order: Order) => ({
  ...createTierRedemption(order),
  memberToken: order.loginToken,
  locale: getApiRequireLang(store.getState().settings.vipLanguage),
  redeemMethod: PAYMENT_API_POINT_CASH_REDEEM_METHOD,
})

/** Who has paid in WeChat and not come back by its link must not pay again. */
async function settleEarlierPayment({ item }: Order): Promise<RedemptionResult | undefined> {
  const payment = await findWeChatPayment()
  if (payment?.refusalText !== undefined) return { isDone: false, text: payment.refusalText }
  const isOfReward = payment?.order.rewardId === getItemId(item)
  return payment?.isPaid && isOfReward ? { isDone: true } : undefined
}

/** The bank of a Visa card or Mastercard has the member confirm the payment on its own page. */
async function payAtBank(order: Order, skipPopToTop?: boolean): Promise<RedemptionResult> {
  const { pointCashReward, rewardType } = order.item
  const body = {
    ...createPayment(order),
    cardId: order.selectedCard?.cardId,
    browser: await device.userAgent(),
    ...getDeviceSize(),
  }
  const send = () => paymentGatewayService.postMPGSRedemptionWith3DSAuth(body)
  const reply = await sendOnce({ ...getRecordsOf(order), send })
  if (reply === ARRIVED) return { isDone: true }
  if (!isAgreed(reply)) {
    const isReported = reply.result === PAYMENT_GATEWAY_RESPONSE_GATEWAY_FAIL_CODE
    return { ...refuse(reply), isReported }
  }
  NavigationService.navigate('PaymentGatewayWebview', {
    webViewAction: CHECKOUT_ACTION,
    redirectHtmlContent: reply.redirectHtmlContent,
    customHeaderText: i18n.t('txt_online_payment_webview_header'),
    skipPopToTop,
    paymentFinishRedirectObject: {
      redirectSuccessPage: 'PointCashReward',
      redirectFailurePage: 'PointCashRewardDetail',
      redirectParams: { pointCashReward, rewardType },
    },
  })
  return { isDone: false }
}

/** Charged at once. */
async function payByUnionPay(order: Order): Promise<RedemptionResult> {
  const cardId = order.selectedCard?.cardId
  const body = { ...createPayment(order), cardId, deviceId: await device.uniqueId() }
  const send = () => paymentGatewayService.postRedemptionWithUnionPay(body)
  const reply = await sendOnce({ ...getRecordsOf(order), send })
  if (reply === ARRIVED) return { isDone: true }
  if (!isAgreed(reply)) return refuse(reply)
  store.dispatch(profileActions.getMemberProfile(order.loginToken))
  return { isDone: true }
}

async function payByWeChat(order: Order): Promise<RedemptionResult> {
  const body = { ...createPayment(order), deviceId: await device.uniqueId() }
  const send = () => paymentGatewayService.postRedemptionWithWechat(body)
  const reply = await sendOnce({ ...getRecordsOf(order), send })
  if (reply === ARRIVED) return { isDone: true }
  if (!isAgreed(reply)) return refuse(reply)
  const { prepayId = '', orderReferenceNo: reference = '' } = reply
  const rewardId = getItemId(order.item)
  await payWithWeChat(WECHAT_PAYMENT_TYPE_POINTCASH, prepayId, { reference, rewardId })
  return { isDone: false }
}
