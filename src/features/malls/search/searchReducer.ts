import { createReducer, isAnyOf } from '@reduxjs/toolkit'
import { historyAddition, historyClearing, historyDeletion, historyLoad } from './searchActions'
import { HISTORY_LENGTH } from './searchDBHelper'

type SearchState = {
  /** The keywords, the newest first. */
  historyItems: string[]
  /** Write-only. The error of the last change. */
  error: unknown
}

declare module '@/core/state' {
  interface AppState {
    search: SearchState
  }
}

const initialState: SearchState = { historyItems: [], error: null }

export const searchReducer = createReducer(initialState, builder => {
  builder
    .addCase(historyLoad.loaded, (state, { payload }) => {
      state.historyItems = payload.slice(0, HISTORY_LENGTH).map(({ keyword }) => keyword)
    })
    .addCase(historyAddition.loaded, (state, { payload }) => {
      state.historyItems = [payload, ...state.historyItems].slice(0, HISTORY_LENGTH)
    })
    .addCase(historyClearing.loaded, state => {
      state.historyItems = []
    })
    .addCase(historyDeletion.loaded, (state, { payload }) => {
      state.historyItems = state.historyItems.filter(item => item !== payload)
    })
    .addMatcher(
      isAnyOf(historyAddition.failed, historyClearing.failed, historyDeletion.failed),
      (state, { payload }) => {
        state.error = payload
      },
    )
})
