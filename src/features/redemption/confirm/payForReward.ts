import { i18n } from '@/core/language/i18n'
import { NavigationService } from '@/core/navigation'
import { store } from '@/core/state'
import type { SpendingNote } from '@/features/account/spending/spendingNotes'
import type { Elsewhere } from '@/features/account/spending/spendOnce'
import { getDeviceSize } from '@/features/cards/gateway/foodOrderingPaymentService'
import { PAYMENT_API_POINT_CASH_REDEEM_METHOD } from '@/features/cards/gateway/paymentApiConstants'
import { paymentGatewayService } from '@/features/cards/gateway/paymentGatewayService'
import { PAYMENT_GATEWAY_RESPONSE_GATEWAY_FAIL_CODE } from '@/features/cards/gateway/paymentGatewayStatusCodes'
import {
  checkIsMasterCard,
  checkIsUnionCard,
  checkIsVisaCard,
  getApiRequireLang,
} from '@/features/cards/gateway/paymentUtils'
import { CHECKOUT_ACTION } from '@/features/cards/gateway/paymentWebViewActions'
import { hasAgreed } from '@/features/payment/methods/foodOrder'
import type { RedeemInfo } from '@/features/payment/redeemForm'
import { openWeChat } from '@/features/payment/weChat/openWeChat'
import { WECHAT_PAYMENT_TYPE_POINTCASH } from '@/features/payment/weChat/weChatPurposes'
import { device } from '@/platform/device'
import { getPaymentRefusalText } from './paymentRefusal'
import {
  createTierRedemption,
  getBought,
  type RedemptionOrder,
  type RedemptionRefusal,
} from './redemptionOrder'

type Order = RedemptionOrder<RedeemInfo>

/** The money of a reward is paid by the means that the member has chosen; its points go with it. */
export async function payForReward(
  order: Order,
): Promise<RedemptionRefusal | Elsewhere | undefined> {
  const { selectedCard, isCallFromWeChat } = order
  if (isCallFromWeChat) return payByWeChat(order)
  if (checkIsVisaCard(selectedCard) || checkIsMasterCard(selectedCard)) return payAtBank(order)
  // Without any means nothing is sent, and there is nothing to tell.
  return checkIsUnionCard(selectedCard) ? payByUnionPay(order) : {}
}

const createPayment = (order: Order) => ({
  ...createTierRedemption(order),
  memberToken: order.loginToken,
  locale: getApiRequireLang(store.getState().settings.vipLanguage),
  redeemMethod: PAYMENT_API_POINT_CASH_REDEEM_METHOD,
})

/** The bank of a Visa card or Mastercard has the member confirm the payment on its own page. */
async function payAtBank(order: Order) {
  const { pointCashReward, rewardType } = order.item
  const reply = await paymentGatewayService.postMPGSRedemptionWith3DSAuth({
    ...createPayment(order),
    cardId: order.selectedCard?.cardId,
    browser: await device.userAgent(),
    ...getDeviceSize(),
  })
  if (!hasAgreed(reply)) {
    const isReported = reply.result === PAYMENT_GATEWAY_RESPONSE_GATEWAY_FAIL_CODE
    return { text: getPaymentRefusalText(reply), isReported }
  }
  const { redirectHtmlContent } = reply
  // Nothing is taken before the bank has shown it.
  if (!redirectHtmlContent) return { text: i18n.t('txt_spending_not_taken') }
  const goOn = (note: SpendingNote) =>
    NavigationService.navigate('PaymentGatewayWebview', {
      webViewAction: CHECKOUT_ACTION,
      redirectHtmlContent,
      customHeaderText: i18n.t('txt_online_payment_webview_header'),
      spending: note,
      bought: getBought(order.item),
      paymentFinishRedirectObject: {
        redirectFailurePage: 'PointCashRewardDetail',
        redirectParams: { pointCashReward, rewardType },
      },
    })
  return { goOn }
}

/** Charged at once. */
async function payByUnionPay(order: Order) {
  const reply = await paymentGatewayService.postRedemptionWithUnionPay({
    ...createPayment(order),
    cardId: order.selectedCard?.cardId,
    deviceId: await device.uniqueId(),
  })
  return hasAgreed(reply) ? undefined : { text: getPaymentRefusalText(reply) }
}

async function payByWeChat(order: Order) {
  const payment = { ...createPayment(order), deviceId: await device.uniqueId() }
  const reply = await paymentGatewayService.postRedemptionWithWechat(payment).catch(() => undefined)
  if (reply?.result !== undefined && !hasAgreed(reply)) {
    return { text: getPaymentRefusalText(reply) }
  }
  const { prepayId, orderReferenceNo: reference } = reply ?? {}
  // WeChat stays closed without its order, and takes nothing.
  if (!prepayId || !reference) return { text: i18n.t('txt_spending_not_taken') }
  const goOn = () => openWeChat(WECHAT_PAYMENT_TYPE_POINTCASH, prepayId)
  return { goOn, weChat: { reference, page: getBought(order.item) } }
}
