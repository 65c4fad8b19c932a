import { createAction } from '@reduxjs/toolkit'

export type FeatureCategory = {
  featureCategoryId: number | string
  featureCategoryNameEn: string
  featureCategoryNameTch: string
  featureCategoryNameSch: string
  featureCategoryImage: string
  /** Set for categories that only some members see. */
  featureCategoryMembership?: unknown
}

/** What screens ask for. */
export const rewardsActions = {
  categories: createAction('REWARD_CATEGORY_REQUEST'),
}

/** What the workers answer. */
export const rewardsAnswers = {
  categoriesLoaded: createAction<FeatureCategory[]>('REWARD_CATEGORY_SUCCESS'),
  categoriesFailed: createAction<unknown>('REWARD_CATEGORY_ERROR'),
}
