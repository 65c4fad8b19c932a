import { createAction } from '@reduxjs/toolkit'
import type { ResponseEnvelope } from '@/core/requests/request'
import type { GiftHistory, UsedCoupon } from '@/features/rewards/catalogue/rewardsReplies'

/** Brings what the phone keeps of the member's redeemed gifts and e-coupons up to date. */
export const myRewardHistory = {
  request: createAction('MY_REWARD_GIFT_REQUEST', (loginToken: string) => ({
    payload: { loginToken },
  })),
  /** The reply about the gifts, whatever it says. */
  loaded: createAction<ResponseEnvelope<GiftHistory>>('MY_REWARD_GIFT_SUCCESS'),
  failed: createAction<unknown>('MY_REWARD_GIFT_ERROR'),
}

/** A shop takes an e-coupon. The phone keeps the proof of it before the answer comes. */
export const couponUse = {
  request: createAction(
    'MY_REWARD_COUPON_USE_REQUEST',
    /** `sPassword` is the shop's code, as the member has scanned it. */
    (loginToken: string, sPassword: string, transactionId: string) => ({
      payload: { loginToken, sPassword, transactionId },
    }),
  ),
  loaded: createAction<ResponseEnvelope<UsedCoupon>>('MY_REWARD_COUPON_USE_SUCCESS'),
  /** The service's refusal, or why nothing came of the request. */
  failed: createAction<unknown>('MY_REWARD_COUPON_USE_ERROR'),
}

/** Forgets the rewards that a member has redeemed. */
export const myRewardsClearing = {
  request: createAction('MY_REWARD_CLEAR'),
  loaded: createAction('MY_REWARD_CLEAR_SUCCESS'),
  failed: createAction<unknown>('MY_REWARD_CLEAR_ERROR'),
}

export const actionCreators = {
  giftRedemptionHistory: myRewardHistory.request,
  submitCouponUse: couponUse.request,
  /** Before a coupon is used: the answer to an earlier one is not its own. */
  clearCouponUse: createAction('MY_REWARD_COUPON_USE_CLEAR'),
  clearMyRewards: myRewardsClearing.request,
}
