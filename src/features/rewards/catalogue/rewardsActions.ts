import { createAction } from '@reduxjs/toolkit'
import type { BookmarkableReward } from './rewardBookmarkDBHelper'

export type FeatureCategory = {
  featureCategoryId: number | string
  featureCategoryNameEn: string
  featureCategoryNameTch: string
  featureCategoryNameSch: string
  featureCategoryImage: string
  /** Set for categories that only some members see. */
  featureCategoryMembership?: unknown
}

export const featureCategories = {
  request: createAction('REWARD_CATEGORY_REQUEST'),
  loaded: createAction<FeatureCategory[]>('REWARD_CATEGORY_SUCCESS'),
  failed: createAction<unknown>('REWARD_CATEGORY_ERROR'),
}

export const rewardBookmark = {
  request: createAction<BookmarkableReward>('REWARD_TOGGLE_BOOKMARK'),
  loaded: createAction<BookmarkableReward>('REWARD_TOGGLE_BOOKMARK_SUCCESS'),
  failed: createAction<unknown>('REWARD_TOGGLE_BOOKMARK_ERROR'),
}

export const rewardsActions = {
  categories: featureCategories.request,
  toggleBookmark: rewardBookmark.request,
}
