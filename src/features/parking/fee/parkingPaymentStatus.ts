export const PARKING_PAYMENT_SUCCESS = 'SUCCESS'
export const PARKING_PAYMENT_FAILED = 'FAILED'
export const PARKING_PAYMENT_FAILED_CODE = 3
const PROCESSING_CODE = 2

export type ParkingPaymentStatus =
  | typeof PARKING_PAYMENT_SUCCESS
  | typeof PARKING_PAYMENT_FAILED
  | 'PROCESSING'
  | 'INVALID_SECURITY_CODE'
  | 'INVALID_EXPIRY_DATE'
  | 'INVALID_CAR_NUMBER'
  | 'USER_CANCEL'

/** The codes of the payment gateway; all others are failures. */
const statuses: Record<number, ParkingPaymentStatus | undefined> = {
  1: PARKING_PAYMENT_SUCCESS,
  [PROCESSING_CODE]: 'PROCESSING',
  [PARKING_PAYMENT_FAILED_CODE]: PARKING_PAYMENT_FAILED,
  95: 'INVALID_SECURITY_CODE',
  96: 'INVALID_EXPIRY_DATE',
  97: 'INVALID_EXPIRY_DATE',
  98: 'INVALID_CAR_NUMBER',
  100: 'USER_CANCEL',
}

/** The code may be a number or a text. */
export function getPaymentStatusFromCode(code: unknown): ParkingPaymentStatus {
  return statuses[Number(code)] ?? PARKING_PAYMENT_FAILED
}

/** The gateway has two codes for a successful payment. */
export const isPaymentSuccessful = (code: unknown) => code === 1 || code === 50

/**
 * Whether a code says that no money was taken. That is not certain for a running payment, for a success code
 * that is a text, or for an invalid code.
 */
export function isPaymentRefused(code: unknown): boolean {
  const number = parseInt(String(code), 10)
  return !Number.isNaN(number) && !isPaymentSuccessful(number) && number !== PROCESSING_CODE
}
