import { createAction } from '@reduxjs/toolkit'
import type { WeChatOrderFields, WeChatPayment } from '@/features/parking/service/parkingGateway'

/** The gateway's answer if WeChat may take the payment. */
type WeChatSession = { result: number } & Partial<WeChatOrderFields>

export const weChatSession = {
  request: createAction<WeChatPayment>('ONE_TIME_WECHAT_PAYMENT_SESSION_INFO_REQUEST'),
  loaded: createAction<WeChatSession>('ONE_TIME_WECHAT_PAYMENT_SESSION_INFO_SUCCESS'),
  failed: createAction<unknown>('ONE_TIME_WECHAT_PAYMENT_SESSION_INFO_FAILED'),
}

export const weChatPaymentActions = {
  startOneTimeWeChatPayment: weChatSession.request,
  /** The trade number tells the payment page that the member has returned from WeChat. */
  updateFromBusinessPayment: createAction<{ outTradeNo: string }>(
    'ONE_TIME_WECHAT_PAYMENT_BUSINESS_PAYMENT_UPDATE',
  ),
  resetWeChatPayment: createAction('RESET_WECHAT_PAYMENT'),
}
