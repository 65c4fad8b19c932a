import { createReducer } from '@reduxjs/toolkit'
import { addRequestCases } from '@/core/requestCases'
import type { CatalogueObject } from '@/features/rewards/rewardUtil/createRewardObjs'
import { getBookmarkId } from './rewardBookmarkDBHelper'
import { bookmarkedRewardList, rewardBookmark } from './rewardsActions'

type BookmarkedRewardsState = { rewards: CatalogueObject[]; isLoading: boolean; error: unknown }

declare module '@/core/state' {
  interface AppState {
    /** Write-only. */
    bookmarkedRewards: BookmarkedRewardsState
  }
}

const initialState: BookmarkedRewardsState = { rewards: [], isLoading: false, error: null }

export const bookmarkedRewardsReducer = createReducer(initialState, builder => {
  addRequestCases(builder, bookmarkedRewardList, 'rewards', initialState)
  builder.addCase(rewardBookmark.loaded, (state, { payload }) => {
    const id = getBookmarkId(payload)
    state.rewards = state.rewards.filter(reward => getBookmarkId(reward) !== id)
  })
})
