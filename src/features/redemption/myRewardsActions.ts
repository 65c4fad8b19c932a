import { createAction } from '@reduxjs/toolkit'

/** What screens ask for. */
export const actionCreators = {
  /** Forgets the rewards that a member has redeemed. */
  clearMyRewards: createAction('MY_REWARD_CLEAR'),
}

/** What the workers answer. */
export const myRewardsAnswers = {
  myRewardsCleared: createAction('MY_REWARD_CLEAR_SUCCESS'),
  myRewardsNotCleared: createAction<{ error: unknown }>('MY_REWARD_CLEAR_ERROR'),
}
