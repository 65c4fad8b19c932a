// The member service's codes for types of rewards, prices and stocks.

export const GIFT_REWARD = 'G'
export const E_COUPON_REWARD = 'C'
export const EVENT_REWARD = 'E'

export type RewardType = typeof GIFT_REWARD | typeof E_COUPON_REWARD | typeof EVENT_REWARD

export const BONUS_POINT_REWARD = 'B'
export const POINT_AND_CASH_REWARD = 'N'
export const SPENDING_REWARD = 'S'
export const FLASH_DEAL = 'H'

/** Gifts are reserved in a mall until they are collected; e-coupons belong to the member at once. */
export const REDEEM_ACTION_RESERVE = 'P'
export const REDEEM_ACTION_REDEEM = 'R'

/** For an e-coupon that is valid in all malls, with a common stock. */
export const INVENTORY_MODE_SUPER = 'S'

/** Sent with a redemption if the member wants a reminder to book the hotel room. */
export const POINT_ONLY_MEMBER_ACTION_TRIGGER = ['harluneRoomBooking'] as const

export const GIFT_ID_PREFIX = 'GG'
export const COUPON_ID_PREFIX = 'CC'
