import { createAction } from '@reduxjs/toolkit'

/** What screens ask for. */
export const actionCreators = {
  /** A trade number tells the waiting payment page that WeChat has sent the member back. */
  updateFromBusinessPayment: createAction<{ outTradeNo: string }>(
    'ONE_TIME_WECHAT_PAYMENT_BUSINESS_PAYMENT_UPDATE',
  ),
}
