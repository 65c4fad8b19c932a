// The `result` is a text from the reward gateway, but a number from the parking gateway.

// The reward payment gateway
export const PAYMENT_GATEWAY_RESPONSE_SUCCESS_STATUS_CODE = '1'
/** The member service has refused, and says why in `content.message`. */
export const PAYMENT_GATEWAY_RESPONSE_VIP_API_ERROR_CODE = '-29'
export const PAYMENT_GATEWAY_RESPONSE_GATEWAY_FAIL_CODE = '-50'

// The parking payment gateway
export const PAYMENT_GATEWAY_RESPONSE_SUCCESS_STATUS_INT_CODE = 1
/** The member's login has expired. Also the answer of the call that charges a food order by WeChat. */
export const PAYMENT_GATEWAY_RESPONSE_MEMBER_INVALID_STATUS_CODE = 10

/** The `status` of a paid record, whichever the payment method. */
export const OCTOPUS_PAYMENT_GATEWAY_RESPONSE_SUCCESS_STATUS_CODE = 10
