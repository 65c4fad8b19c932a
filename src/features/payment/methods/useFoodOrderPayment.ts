import { i18n } from '@/core/language/i18n'
import { NavigationService, type ScreenProps } from '@/core/navigation'
import { logFailure } from '@/core/reports/reportFailure'
import { getUserLogin } from '@/core/session/session'
import { WECHAT_PAYMENT_TYPE_COMMON } from '@/core/settings/appConstants'
import { useSingleRun } from '@/core/useSingleRun'
import { whenInFront } from '@/core/whenInFront'
import { awaitMemberId } from '@/features/account/profile/awaitMemberId'
import { foodOrderingPaymentService } from '@/features/payment/gateway/foodOrderingPaymentService'
import { showOrderPage } from '@/features/payment/gateway/paymentFinishRedirect'
import { PAYMENT_GATEWAY_RESPONSE_SUCCESS_STATUS_CODE } from '@/features/payment/gateway/paymentGatewayStatusCodes'
import { getBuyerType, isMemberInvalid } from '@/features/payment/gateway/paymentUtils'
import { payWithWeChat } from '@/features/payment/weChat/payWithWeChat'
import { useDialogs } from '@/ui/dialogs/dialogs'
import { finishPaidOrder, showOrderFailure } from './foodOrder'

type FoodOrder = { orderReferenceNum?: string; requirePrice?: number | string }

/** What a member can do with an order of the pickup partner. */
export function useFoodOrderPayment(
  navigation: ScreenProps<'PaymentMethodSelectPage'>['navigation'],
  { orderReferenceNum = '', requirePrice }: FoodOrder,
) {
  const dialogs = useDialogs()

  async function openCards() {
    if (!(await getUserLogin())) {
      // Back to here: at the start of the app, the order would be lost.
      return NavigationService.open('Login', { nextRoute: 'PaymentMethodSelectPage' })
    }
    const order = { isFoodOrderingAction: true, orderReferenceNum, requirePrice }
    NavigationService.open('PaymentMethodSelectCreditCardPage', order)
  }

  async function payOrder() {
    const memberId = await awaitMemberId()
    if (!memberId || (await finishPaidOrder(orderReferenceNum, navigation))) return
    const reply = await foodOrderingPaymentService.postFoodOrderingWechatPayRequest(
      memberId,
      orderReferenceNum,
      getBuyerType(),
    )
    await whenInFront(navigation)
    if (isMemberInvalid(reply)) return NavigationService.navigate('LoginConfirm')
    if (reply.result !== PAYMENT_GATEWAY_RESPONSE_SUCCESS_STATUS_CODE) return showOrderFailure()
    const { prepayId = '', responseRedirectUrl } = reply
    const order = { reference: orderReferenceNum, responseRedirectUrl, requirePrice }
    await payWithWeChat(WECHAT_PAYMENT_TYPE_COMMON, prepayId, order)
  }
  const [payByWeChat, isPaying] = useSingleRun(() =>
    payOrder().catch(logFailure('A food order was not paid')),
  )

  async function cancelOrder() {
    if (await finishPaidOrder(orderReferenceNum, navigation)) return
    const { cancelRedirectUrl: webUrl } =
      await foodOrderingPaymentService.postFoodOrderingCreditCardCancelPaymentRequest(
        orderReferenceNum,
      )
    await whenInFront(navigation)
    if (!webUrl) return void dialogs.alert(i18n.t('txt_error'))
    showOrderPage({ isFoodOrderingCancelAction: true, webUrl })
  }
  const [cancel, isCancelling] = useSingleRun(() =>
    cancelOrder().catch(logFailure('A food order was not cancelled')),
  )
  const [leave] = useSingleRun(() =>
    dialogs.confirm(i18n.t('confirm_cancel_foodorder')).then(cancel, () => undefined),
  )

  return { openCards, payByWeChat, leave, isAtWork: isPaying || isCancelling }
}
