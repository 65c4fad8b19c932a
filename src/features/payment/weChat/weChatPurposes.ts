/** The storage key for the purpose of the current WeChat payment. */
export const WECHAT_PAYMENT = 'wechat_pay'

export const WECHAT_PAYMENT_TYPE_PARKING = 'wechat_pay_parking'
export const WECHAT_PAYMENT_TYPE_POINTCASH = 'wechat_pay_pointcash'
export const WECHAT_PAYMENT_TYPE_COMMON = 'wechat_pay_common'

export type WeChatPurpose =
  | typeof WECHAT_PAYMENT_TYPE_PARKING
  | typeof WECHAT_PAYMENT_TYPE_POINTCASH
  | typeof WECHAT_PAYMENT_TYPE_COMMON
