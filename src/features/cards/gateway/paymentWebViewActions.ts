/** For the gateway's page that registers a card. */
export const ENROLL_ACTION = 'ENROLL_ACTION'
/** For the gateway's page on which a bank confirms a payment. */
export const CHECKOUT_ACTION = 'CHECKOUT_ACTION'

export type PaymentWebViewAction = typeof ENROLL_ACTION | typeof CHECKOUT_ACTION
