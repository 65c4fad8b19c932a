import { i18n } from '@/core/language/i18n'
import { NavigationService } from '@/core/navigation'
import { WECHAT_PAYMENT_TYPE_COMMON } from '@/core/settings/appConstants'
import { whenInFront } from '@/core/whenInFront'
import { showOrderPage } from '@/features/payment/gateway/paymentFinishRedirect'
import { decodeRedirectUrl } from '@/features/payment/gateway/paymentUtils'
import { enquireWeChatOrder } from '@/features/payment/weChat/enquireWeChatOrder'

/** The partner's own page goes on with an order that is paid. */
export function showPaidOrder(redirectUrl = '') {
  showOrderPage({ webUrl: decodeRedirectUrl(redirectUrl), isFoodOrderingAction: true })
}

export function showOrderFailure() {
  NavigationService.navigate('PaymentResponsePage', {
    paymentFinishRedirectObject: { redirectFailurePage: 'DiningMainScreen' },
    responseObject: {
      title: i18n.t('txt_sorry'),
      content: i18n.t('txt_payment_failure_message'),
    },
  })
}

/**
 * Leads on from an order that WeChat has taken the money for already, and answers whether it has. Members
 * may have come back without WeChat's link, and would pay a second time.
 */
export async function finishPaidOrder(
  orderReferenceNum: string,
  navigation: Parameters<typeof whenInFront>[0],
): Promise<boolean> {
  const enquiry = await enquireWeChatOrder(WECHAT_PAYMENT_TYPE_COMMON)
  // Another order that is paid pays for none but itself.
  if (!enquiry?.isPaid || enquiry.order.reference !== orderReferenceNum) return false
  await whenInFront(navigation)
  showPaidOrder(enquiry.order.responseRedirectUrl)
  return true
}
