import { createReducer } from '@reduxjs/toolkit'
import { type FeatureCategory, rewardsActions, rewardsAnswers } from './rewardsActions'

type FeatureCategories = { features: FeatureCategory[] | null; isLoading: boolean; error: unknown }

type RewardsState = { featuresCat: FeatureCategories }

declare module '@/core/state' {
  interface AppState {
    rewards: RewardsState
  }
}

const noCategories: FeatureCategories = { features: null, isLoading: false, error: null }
const initialState: RewardsState = { featuresCat: noCategories }

export const rewardsReducer = createReducer(initialState, builder => {
  builder
    .addCase(rewardsActions.categories, state => ({
      ...state,
      featuresCat: { ...noCategories, isLoading: true },
    }))
    .addCase(rewardsAnswers.categoriesLoaded, (state, { payload }) => ({
      ...state,
      featuresCat: { ...noCategories, features: payload },
    }))
    .addCase(rewardsAnswers.categoriesFailed, (state, { payload }) => ({
      ...state,
      featuresCat: { ...noCategories, error: payload },
    }))
})
