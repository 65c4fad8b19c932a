import { createAction } from '@reduxjs/toolkit'
import type { WeChatOrderFields, WeChatPayment } from '@/features/parking/service/parkingGateway'

/** What the gateway answers when WeChat may take the fee. */
type WeChatSession = { result: number } & Partial<WeChatOrderFields>

/** The order of a parking fee that WeChat is to take. */
export const weChatSession = {
  request: createAction<WeChatPayment>('ONE_TIME_WECHAT_PAYMENT_SESSION_INFO_REQUEST'),
  loaded: createAction<WeChatSession>('ONE_TIME_WECHAT_PAYMENT_SESSION_INFO_SUCCESS'),
  failed: createAction<unknown>('ONE_TIME_WECHAT_PAYMENT_SESSION_INFO_FAILED'),
}

export const weChatPaymentActions = {
  startOneTimeWeChatPayment: weChatSession.request,
  /** A trade number tells the waiting payment page that WeChat has sent the member back. */
  updateFromBusinessPayment: createAction<{ outTradeNo: string }>(
    'ONE_TIME_WECHAT_PAYMENT_BUSINESS_PAYMENT_UPDATE',
  ),
  resetWeChatPayment: createAction('RESET_WECHAT_PAYMENT'),
}
