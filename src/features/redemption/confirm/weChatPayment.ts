import { getUserLogin } from '@/core/session/session'
import { WECHAT_PAYMENT_TYPE_POINTCASH } from '@/core/settings/appConstants'
import { store } from '@/core/state'
import { actionCreators as profileActions } from '@/features/account/profile/memberProfileActions'
import { PAYMENT_GATEWAY_RESPONSE_SUCCESS_STATUS_CODE } from '@/features/payment/gateway/paymentGatewayStatusCodes'
import {
  enquireWeChatOrder,
  type WeChatEnquiry,
} from '@/features/payment/weChat/enquireWeChatOrder'
import { getPaymentRefusalText } from './paymentRefusal'

type WeChatPayment = WeChatEnquiry & {
  /** Why the gateway doesn't tell how the payment has ended. */
  refusalText?: string
}

let enquiry: Promise<WeChatPayment | null> | undefined

async function enquire(): Promise<WeChatPayment | null> {
  const answer = await enquireWeChatOrder(WECHAT_PAYMENT_TYPE_POINTCASH)
  if (!answer) return null
  if (answer.isPaid) {
    const loginToken = await getUserLogin()
    if (loginToken) store.dispatch(profileActions.getMemberProfile(loginToken))
  }
  const isAnswered = answer.reply.result === PAYMENT_GATEWAY_RESPONSE_SUCCESS_STATUS_CODE
  return isAnswered ? answer : { ...answer, refusalText: getPaymentRefusalText(answer.reply) }
}

/**
 * How the payment has ended that WeChat was asked for last; nothing when no reward's is open. The
 * gateway tells once: those who ask at the same time share its answer.
 */
export function findWeChatPayment(): Promise<WeChatPayment | null> {
  enquiry ??= enquire().finally(() => (enquiry = undefined))
  return enquiry
}
