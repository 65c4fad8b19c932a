export const PARKING_PAYMENT_SUCCESS = 'SUCCESS'
export const PARKING_PAYMENT_FAILED = 'FAILED'
export const PARKING_PAYMENT_FAILED_CODE = 3
const PROCESSING_CODE = 2

/** How a parking payment stands. */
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

/** Takes the code also as a text. */
export function getPaymentStatusFromCode(code: unknown): ParkingPaymentStatus {
  return statuses[Number(code)] ?? PARKING_PAYMENT_FAILED
}

/** The gateway has two codes for a payment that went through. */
export const isPaymentSuccessful = (code: unknown) => code === 1 || code === 50

/**
 * Whether a code says that nothing is taken. Neither does one of a payment under way, nor a success that
 * comes as a text, nor anything that is no code.
 */
export function isPaymentRefused(code: unknown): boolean {
  const number = parseInt(String(code), 10)
  return !Number.isNaN(number) && !isPaymentSuccessful(number) && number !== PROCESSING_CODE
}
