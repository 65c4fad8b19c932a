import { combineReducers, createReducer } from '@reduxjs/toolkit'
import { addRequestCases } from '@/core/requestCases'
import { featureCategories, type FeatureCategory } from './rewardsActions'

type FeatureCategories = { features: FeatureCategory[] | null; isLoading: boolean; error: unknown }

declare module '@/core/state' {
  interface AppState {
    rewards: { featuresCat: FeatureCategories }
  }
}

const noCategories: FeatureCategories = { features: null, isLoading: false, error: null }

export const rewardsReducer = combineReducers({
  featuresCat: createReducer(noCategories, builder => {
    addRequestCases(builder, featureCategories, 'features', noCategories)
  }),
})
