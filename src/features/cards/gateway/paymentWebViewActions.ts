/** The gateway's page registers a card. */
export const ENROLL_ACTION = 'ENROLL_ACTION'
/** The gateway's page lets a bank confirm a payment. */
export const CHECKOUT_ACTION = 'CHECKOUT_ACTION'

export type PaymentWebViewAction = typeof ENROLL_ACTION | typeof CHECKOUT_ACTION
