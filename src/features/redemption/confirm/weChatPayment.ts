import { getUserLogin } from '@/core/session/session'
import { WECHAT_PAYMENT_TYPE_POINTCASH } from '@/core/settings/appConstants'
import { store } from '@/core/state'
import { actionCreators as profileActions } from '@/features/account/profile/memberProfileActions'
import { PAYMENT_GATEWAY_RESPONSE_SUCCESS_STATUS_CODE } from '@/features/payment/gateway/paymentGatewayStatusCodes'
import {
  enquireWeChatOrder,
  type WeChatEnquiry,
} from '@/features/payment/weChat/enquireWeChatOrder'
import { forgetWeChatOrder } from '@/features/payment/weChat/weChatOrders'
import { getPaymentRefusalText } from './paymentRefusal'

type WeChatPayment = WeChatEnquiry & {
  /** Why the gateway doesn't tell how the payment has ended. */
  refusalText?: string
}

let enquiry: Promise<WeChatPayment | null> | undefined
let wasPaid = false

/** Whether a payment has been found to be paid since the app was started: WeChat's link may come twice. */
export const wasPaidByWeChat = () => wasPaid

async function enquire(): Promise<WeChatPayment | null> {
  const answer = await enquireWeChatOrder(WECHAT_PAYMENT_TYPE_POINTCASH)
  if (!answer) return null
  if (answer.isPaid) {
    wasPaid = true
    const loginToken = await getUserLogin()
    if (loginToken) store.dispatch(profileActions.getMemberProfile(loginToken))
  }
  const isAnswered = answer.reply.result === PAYMENT_GATEWAY_RESPONSE_SUCCESS_STATUS_CODE
  if (isAnswered) return answer
  // A gateway that refuses to tell would else keep the member from ever paying again.
  await forgetWeChatOrder(WECHAT_PAYMENT_TYPE_POINTCASH)
  return { ...answer, refusalText: getPaymentRefusalText(answer.reply) }
}

/**
 * How the payment has ended that WeChat was asked for last; nothing when no reward's is open. The
 * gateway tells once: those who ask at the same time share its answer.
 */
export function findWeChatPayment(): Promise<WeChatPayment | null> {
  enquiry ??= enquire().finally(() => (enquiry = undefined))
  return enquiry
}
