import type { TextKey } from '@/core/language/i18n'
import type { ParkingPaymentStatus } from './parkingPaymentStatus'

const notComplete = 'txt_default_payment_not_complete'
const invalidCard = 'txt_parking_registration_payment_invalid_card_error'

/** The texts for members. A running payment, or one that they have cancelled themselves, needs no text. */
export const paymentFailureTexts: Partial<Record<ParkingPaymentStatus, TextKey>> = {
  FAILED: notComplete,
  INVALID_CAR_NUMBER: notComplete,
  INVALID_SECURITY_CODE: invalidCard,
  INVALID_EXPIRY_DATE: invalidCard,
}
