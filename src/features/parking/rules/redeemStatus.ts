import { i18n, type TextKey } from '@/core/language/i18n'

export const PARKING_REDEEM_SUCCESS_CODE = 0
export const PARKING_REDEEM_SUCCESS = 'PARKING_REDEEM_SUCCESS'
export const PARKING_REDEEM_OTHER_ERRORS = 'PARKING_REDEEM_OTHER_ERRORS'

/** The car parks' answers to an order of free hours; all other codes mean a failure. */
const statuses = {
  [PARKING_REDEEM_SUCCESS_CODE]: PARKING_REDEEM_SUCCESS,
  1: 'PARKING_REDEEM_HOURS_HIT_DAILY_CEILING',
  2: 'PARKING_REDEEM_DUPLICATED',
  4: 'PARKING_REDEEM_INVALID_PARAM',
  5: PARKING_REDEEM_OTHER_ERRORS,
  6: 'PARKING_REDEEM_CAR_NOT_PARKED',
  7: 'PARKING_REDEEM_DRIVE_IN_TIME_NOT_ALLOWED',
} as const

export type ParkingRedeemStatus = (typeof statuses)[keyof typeof statuses]

export const getRedeemStatusFromCode = (code: unknown): ParkingRedeemStatus =>
  typeof code === 'number' && code in statuses
    ? statuses[code as keyof typeof statuses]
    : PARKING_REDEEM_OTHER_ERRORS

const messages: Partial<Record<ParkingRedeemStatus, TextKey>> = {
  PARKING_REDEEM_HOURS_HIT_DAILY_CEILING: 'txt_parking_already_redeemed_parking_offer',
  PARKING_REDEEM_DUPLICATED: 'txt_parking_already_redeemed_parking_offer',
  PARKING_REDEEM_CAR_NOT_PARKED: 'txt_cannot_find_parked_car',
  PARKING_REDEEM_DRIVE_IN_TIME_NOT_ALLOWED: 'txt_parking_drive_in_time_not_allowed',
}

export const getRedeemErrorMessage = (status: ParkingRedeemStatus): string =>
  i18n.t(messages[status] ?? 'txt_add_card_failure_message')
