import { createReducer } from '@reduxjs/toolkit'
import type { ResponseEnvelope } from '@/core/requests/request'
import type { GiftHistory, UsedCoupon } from '@/features/rewards/catalogue/rewardsReplies'
import { actionCreators, couponUse, myRewardHistory, myRewardsClearing } from './myRewardsActions'

/** Like the other slice here, it holds a failure until the next answer. */
type MyRewardsState = {
  history: ResponseEnvelope<GiftHistory> | null
  isLoading: boolean
  error: unknown
}

type CouponUseState = {
  detail: ResponseEnvelope<UsedCoupon> | null
  isLoading: boolean
  error: unknown
}

declare module '@/core/state' {
  interface AppState {
    myRewards: MyRewardsState
    couponUse: CouponUseState
  }
}

const noHistory: MyRewardsState = { history: null, isLoading: false, error: null }

export const myRewardsReducer = createReducer(noHistory, builder => {
  builder
    .addCase(myRewardHistory.request, state => ({ ...state, history: null, isLoading: true }))
    .addCase(myRewardHistory.loaded, (_state, { payload }) => ({ ...noHistory, history: payload }))
    .addCase(myRewardHistory.failed, (_state, { payload }) => ({ ...noHistory, error: payload }))
    .addCase(myRewardsClearing.loaded, state => ({ ...state, history: null, error: null }))
    .addCase(myRewardsClearing.failed, (state, { payload }) => ({ ...state, error: payload }))
})

const noUse: CouponUseState = { detail: null, isLoading: false, error: null }

export const couponUseReducer = createReducer(noUse, builder => {
  builder
    .addCase(couponUse.request, state => ({ ...state, detail: null, isLoading: true }))
    .addCase(couponUse.loaded, (_state, { payload }) => ({ ...noUse, detail: payload }))
    .addCase(couponUse.failed, (_state, { payload }) => ({ ...noUse, error: payload }))
    .addCase(actionCreators.clearCouponUse, () => noUse)
})
