import { createReducer } from '@reduxjs/toolkit'
import { addRequestCases } from '@/core/requestCases'
import type { ResponseEnvelope } from '@/core/requests/request'
import type { GiftHistory, UsedCoupon } from '@/features/rewards/catalogue/rewardsReplies'
import { actionCreators, couponUse, myRewardHistory, myRewardsClearing } from './myRewardsActions'

/** As in the other slice here, an error stays until the next answer. */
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
    /** Write-only. */
    myRewards: MyRewardsState
    /** Write-only. */
    couponUse: CouponUseState
  }
}

const noHistory: MyRewardsState = { history: null, isLoading: false, error: null }

export const myRewardsReducer = createReducer(noHistory, builder => {
  addRequestCases(builder, myRewardHistory, 'history', noHistory, { keepsError: 'whileLoading' })
  builder
    .addCase(myRewardsClearing.loaded, state => ({ ...state, history: null, error: null }))
    .addCase(myRewardsClearing.failed, (state, { payload }) => ({ ...state, error: payload }))
})

const noUse: CouponUseState = { detail: null, isLoading: false, error: null }

export const couponUseReducer = createReducer(noUse, builder => {
  addRequestCases(builder, couponUse, 'detail', noUse, { keepsError: 'whileLoading' })
  builder.addCase(actionCreators.clearCouponUse, () => noUse)
})
