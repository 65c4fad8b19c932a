import { createAction } from '@reduxjs/toolkit'
import type { ResponseEnvelope } from '@/core/requests/request'
import { store } from '@/core/state'
import type { CatalogueObject } from '@/features/rewards/rewardUtil/createRewardObjs'
import type { FilterGroupResult } from '@/ui/sortAndFilter/filterGroups'
import type { BookmarkableReward } from './rewardBookmarkDBHelper'
import type { RewardFilter } from './rewardsFilter'
import type {
  AvailableCategory,
  FeatureCategory,
  GiftReservation,
  RewardListParams,
} from './rewardsReplies'

const withListParams = (mallIds: readonly number[], params: RewardListParams) => ({
  payload: { mallIds, params },
})

export type RewardPage = {
  rewards: CatalogueObject[]
  startNum: number
  totalpages: number
  availableRewardCategory: AvailableCategory[]
}

export const rewardList = {
  request: createAction('GIFT_REQUEST', withListParams),
  loaded: createAction<RewardPage>('GIFT_SUCCESS'),
  failed: createAction<unknown>('GIFT_ERROR'),
}

export const featureRewardList = {
  request: createAction('GIFT_FEATURE_REQUEST', withListParams),
  loaded: createAction('GIFT_FEATURE_SUCCESS', ({ rewards, startNum, totalpages }: RewardPage) => ({
    payload: {
      featureRewards: rewards,
      startNumFeature: startNum,
      totalfeaturepages: totalpages,
    },
  })),
  failed: createAction<unknown>('GIFT_FEATURE_ERROR'),
}

export const featureCategories = {
  request: createAction('REWARD_CATEGORY_REQUEST'),
  loaded: createAction<FeatureCategory[]>('REWARD_CATEGORY_SUCCESS'),
  failed: createAction<unknown>('REWARD_CATEGORY_ERROR'),
}

/** The featured categories are loaded at the start of the app, which may have failed. */
export function requestMissingFeatures() {
  if (store.getState().rewards.featuresCat.error) store.dispatch(featureCategories.request())
}

/** The status of a reservation without an answer. */
export const NO_ANSWER = 'E0000'

export type ReservationFailure = { status: string; message: string }

export const giftReservation = {
  request: createAction('GIFT_RESERVE_REQUEST', (body: GiftReservation, loginToken: string) => ({
    payload: { body, loginToken },
  })),
  loaded: createAction<ResponseEnvelope>('GIFT_RESERVE_SUCCESS'),
  failed: createAction<ReservationFailure>('GIFT_RESERVE_ERROR'),
}

export const rewardBookmark = {
  request: createAction<BookmarkableReward>('REWARD_TOGGLE_BOOKMARK'),
  loaded: createAction<BookmarkableReward>('REWARD_TOGGLE_BOOKMARK_SUCCESS'),
  failed: createAction<unknown>('REWARD_TOGGLE_BOOKMARK_ERROR'),
}

export const bookmarkedRewardList = {
  request: createAction<number>('BOOKMAKED_REWARDS_REQUEST'),
  loaded: createAction<CatalogueObject[]>('BOOKMAKED_REWARDS_SUCCESS'),
  failed: createAction<unknown>('BOOKMAKED_REWARDS_ERROR'),
}

type ChosenFilter = Omit<RewardFilter, 'filterGroups'> & { filterGroups?: FilterGroupResult[] }

export const rewardsActions = {
  fetchRewards: rewardList.request,
  fetchFeatureRewards: featureRewardList.request,
  categories: featureCategories.request,
  updateFilter: createAction<ChosenFilter>('UPDATE_REWARDS_FILTER'),
  resetFilter: createAction('RESET_REWARDS_FILTER'),
  reserveGift: giftReservation.request,
  clearReservation: createAction('GIFT_RESERVE_CLEAR'),
  toggleBookmark: rewardBookmark.request,
  resetRewards: createAction('GIFT_RESET'),
}
