// The letters by which the member service tells rewards, prices and stocks apart.

export const GIFT_REWARD = 'G'
export const E_COUPON_REWARD = 'C'
export const EVENT_REWARD = 'E'

/** What a reward is. */
export type RewardType = typeof GIFT_REWARD | typeof E_COUPON_REWARD | typeof EVENT_REWARD

export const BONUS_POINT_REWARD = 'B'
export const POINT_AND_CASH_REWARD = 'N'
export const SPENDING_REWARD = 'S'
export const FLASH_DEAL = 'H'

/** Gifts wait in a mall until they are collected; e-coupons are the member's at once. */
export const REDEEM_ACTION_RESERVE = 'P'
export const REDEEM_ACTION_REDEEM = 'R'

/** The mode of an e-coupon that is valid at all malls, out of one stock. */
export const INVENTORY_MODE_SUPER = 'S'

/** Sent with a redemption whose member wants to be reminded of booking the hotel room. */
export const POINT_ONLY_MEMBER_ACTION_TRIGGER = ['harluneRoomBooking'] as const

export const GIFT_ID_PREFIX = 'GG'
export const COUPON_ID_PREFIX = 'CC'
