// The `result` of a gateway's reply. The reward gateway answers with texts and the parking gateway with
// numbers: "1" is no success where 1 is one.

// The reward payment gateway
export const PAYMENT_GATEWAY_RESPONSE_SUCCESS_STATUS_CODE = '1'
/** The member service has refused, and says why in `content.message`. */
export const PAYMENT_GATEWAY_RESPONSE_VIP_API_ERROR_CODE = '-29'
export const PAYMENT_GATEWAY_RESPONSE_GATEWAY_FAIL_CODE = '-50'

// The parking payment gateway
export const PAYMENT_GATEWAY_RESPONSE_SUCCESS_STATUS_INT_CODE = 1
/** The member's session is over. The call that charges a food order by WeChat answers so, too. */
export const PAYMENT_GATEWAY_RESPONSE_MEMBER_INVALID_STATUS_CODE = 10

/** The `status` of a record that is paid, whoever has paid it in whichever way. */
export const OCTOPUS_PAYMENT_GATEWAY_RESPONSE_SUCCESS_STATUS_CODE = 10
