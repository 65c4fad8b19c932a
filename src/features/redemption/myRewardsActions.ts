import { createAction } from '@reduxjs/toolkit'
import type { ResponseEnvelope } from '@/core/requests/request'
import type { GiftHistory, UsedCoupon } from '@/features/rewards/catalogue/rewardsReplies'

export const myRewardHistory = {
  request: createAction('MY_REWARD_GIFT_REQUEST', (loginToken: string) => ({
    payload: { loginToken },
  })),
  /** The reply on the gifts, even if it is a refusal. */
  loaded: createAction<ResponseEnvelope<GiftHistory>>('MY_REWARD_GIFT_SUCCESS'),
  failed: createAction<unknown>('MY_REWARD_GIFT_ERROR'),
}

/** Uses an e-coupon at a shop. The proof is stored on the phone before the answer is dispatched. */
export const couponUse = {
  request: createAction(
    'MY_REWARD_COUPON_USE_REQUEST',
    /** `sPassword` is the scanned code of the shop. */
    (loginToken: string, sPassword: string, transactionId: string) => ({
      payload: { loginToken, sPassword, transactionId },
    }),
  ),
  loaded: createAction<ResponseEnvelope<UsedCoupon>>('MY_REWARD_COUPON_USE_SUCCESS'),
  /** The service's refusal, or the error. */
  failed: createAction<unknown>('MY_REWARD_COUPON_USE_ERROR'),
}

export const myRewardsClearing = {
  request: createAction('MY_REWARD_CLEAR'),
  loaded: createAction('MY_REWARD_CLEAR_SUCCESS'),
  failed: createAction<unknown>('MY_REWARD_CLEAR_ERROR'),
}

export const actionCreators = {
  giftRedemptionHistory: myRewardHistory.request,
  submitCouponUse: couponUse.request,
  /** Dispatched before a coupon is used, to remove the answer for an earlier one. */
  clearCouponUse: createAction('MY_REWARD_COUPON_USE_CLEAR'),
  clearMyRewards: myRewardsClearing.request,
}
