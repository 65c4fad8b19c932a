import { createAction } from '@reduxjs/toolkit'

/** Forgets the rewards that a member has redeemed. */
export const myRewardsClearing = {
  request: createAction('MY_REWARD_CLEAR'),
  loaded: createAction('MY_REWARD_CLEAR_SUCCESS'),
  failed: createAction<unknown>('MY_REWARD_CLEAR_ERROR'),
}

export const actionCreators = { clearMyRewards: myRewardsClearing.request }
