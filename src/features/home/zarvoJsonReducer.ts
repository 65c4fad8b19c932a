import { createReducer } from '@reduxjs/toolkit'
import { zarvoJsonActions, zarvoJsonAnswers } from './zarvoJsonActions'
import type { ZarvoJson } from './zarvoJsonService'

type ZarvoState = { zarvoJson: ZarvoJson | null; isLoading: boolean; error: unknown }

declare module '@/core/state' {
  interface AppState {
    zarvoPointsConversion: ZarvoState
  }
}

const initialState: ZarvoState = { zarvoJson: null, isLoading: false, error: null }

export const zarvoJsonReducer = createReducer(initialState, builder => {
  builder
    .addCase(zarvoJsonActions.requestZarvoJson, state => ({ ...state, isLoading: true }))
    .addCase(zarvoJsonAnswers.zarvoJsonLoaded, (_state, { payload }) => ({
      ...initialState,
      zarvoJson: payload.zarvoJson,
    }))
    .addCase(zarvoJsonAnswers.zarvoJsonFailed, (_state, { payload }) => ({
      ...initialState,
      error: payload.error,
    }))
})
