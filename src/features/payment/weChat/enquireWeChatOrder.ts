import {
  WECHAT_PAYMENT_TYPE_COMMON,
  type WECHAT_PAYMENT_TYPE_POINTCASH,
} from '@/core/settings/appConstants'
import {
  type PaymentRecord,
  paymentGatewayService,
  type RewardPaymentReply,
} from '@/features/payment/gateway/paymentGatewayService'
import {
  OCTOPUS_PAYMENT_GATEWAY_RESPONSE_SUCCESS_STATUS_CODE,
  PAYMENT_GATEWAY_RESPONSE_SUCCESS_STATUS_CODE,
} from '@/features/payment/gateway/paymentGatewayStatusCodes'
import { forgetWeChatOrder, getWeChatOrder, type WeChatOrder } from './weChatOrders'

type Purpose = typeof WECHAT_PAYMENT_TYPE_POINTCASH | typeof WECHAT_PAYMENT_TYPE_COMMON

export type WeChatEnquiry = {
  order: WeChatOrder
  isPaid: boolean
  /** The payment's own; nothing when the gateway knows none or has refused to tell. */
  record?: PaymentRecord
  reply: RewardPaymentReply
}

/**
 * Asks the reward gateway how the payment has ended that WeChat was asked for last. Nothing when this
 * member waits for none. Fails without an answer: the payment then stays to be asked for again.
 */
export async function enquireWeChatOrder(purpose: Purpose): Promise<WeChatEnquiry | null> {
  const order = await getWeChatOrder(purpose)
  if (!order) return null
  const { reference } = order
  const isFood = purpose === WECHAT_PAYMENT_TYPE_COMMON
  const reply = await (isFood
    ? paymentGatewayService.postPaymentCommonRecordEnquiry(
        { orderReferenceNumList: [reference] },
        'FOOD_ORDER',
      )
    : paymentGatewayService.postPaymentRecordEnquiry({ orderReferenceNoList: [reference] }))
  if (reply.result !== PAYMENT_GATEWAY_RESPONSE_SUCCESS_STATUS_CODE) {
    return { order, isPaid: false, reply }
  }
  await forgetWeChatOrder(purpose)
  const first = reply.paymentRecordList?.[0]
  const isOwn = (isFood ? first?.orderReferenceNum : first?.referenceId) === reference
  const record = isOwn ? first : undefined
  const isPaid = record?.status === OCTOPUS_PAYMENT_GATEWAY_RESPONSE_SUCCESS_STATUS_CODE
  return { order, isPaid, record, reply }
}
