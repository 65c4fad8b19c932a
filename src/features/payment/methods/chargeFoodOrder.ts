import { i18n } from '@/core/language/i18n'
import { NavigationService } from '@/core/navigation'
import { logFailure } from '@/core/reports/reportFailure'
import { whenInFront } from '@/core/whenInFront'
import { foodOrderingPaymentService } from '@/features/payment/gateway/foodOrderingPaymentService'
import { PAYMENT_GATEWAY_RESPONSE_SUCCESS_STATUS_CODE } from '@/features/payment/gateway/paymentGatewayStatusCodes'
import { checkIsUnionCard } from '@/features/payment/gateway/paymentUtils'
import { CHECKOUT_ACTION } from '@/features/payment/gateway/paymentWebViewActions'
import type { RegisteredCard } from '@/features/payment/gateway/registeredCard'
import { requireMemberId } from '@/features/payment/gateway/requireMemberId'
import { finishPaidOrder, showOrderFailure, showPaidOrder } from './foodOrder'

type Navigation = Parameters<typeof whenInFront>[0]

/** Pays a food order with a card. The bank of a Visa card or Mastercard has the member confirm it first. */
export const chargeFoodOrder = (
  orderReferenceNum: string,
  card: RegisteredCard,
  page: Navigation,
) => charge(orderReferenceNum, card, page).catch(logFailure('A card was not charged'))

async function charge(order: string, card: RegisteredCard, page: Navigation) {
  const memberId = await requireMemberId()
  if (!memberId || (await finishPaidOrder(order, page))) return
  const payment = [order, memberId, card.cardId] as const
  const service = foodOrderingPaymentService

  if (checkIsUnionCard(card)) {
    const { result, responseRedirectUrl } = await service.postFoodOrderingUnionpayRequest(
      ...payment,
    )
    await whenInFront(page)
    if (result !== PAYMENT_GATEWAY_RESPONSE_SUCCESS_STATUS_CODE) return showOrderFailure()
    return showPaidOrder(responseRedirectUrl)
  }

  const { result, redirectHtmlContent } = await service.postFoodOrderingMPGSRequest(...payment)
  await whenInFront(page)
  if (result !== PAYMENT_GATEWAY_RESPONSE_SUCCESS_STATUS_CODE) return showOrderFailure()
  NavigationService.navigate('PaymentGatewayWebview', {
    webViewAction: CHECKOUT_ACTION,
    redirectHtmlContent,
    customHeaderText: i18n.t('txt_online_payment_webview_header'),
    skipPopToTop: false,
    isFoodOrderingAction: true,
  })
}
