export const ENROLL_UNION_API_LANG_EN = 'En_Us'
export const ENROLL_UNION_API_LANG_TC = 'Zh_HK'
export const ENROLL_UNION_API_LANG_SC = 'Zh_SC'

/** The `redeemMethod` of rewards that are paid for with points and cash. */
export const PAYMENT_API_POINT_CASH_REDEEM_METHOD = 1

// Ways to pay the cash part of a reward
export const PC_OCTOPUS = 'octopus'
export const PC_WECHAT = 'wechat'
