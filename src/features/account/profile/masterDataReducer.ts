import { createReducer } from '@reduxjs/toolkit'
import type { MasterData } from '@/core/member/memberReplies'
import { actionCreators, memberProfileAnswers } from './memberProfileActions'

type MasterDataState = {
  masterDataInfo: MasterData | null
  isLoading: boolean
  error: unknown
}

declare module '@/core/state' {
  interface AppState {
    masterData: MasterDataState
  }
}

const initialState: MasterDataState = { masterDataInfo: null, isLoading: false, error: null }

export const masterDataReducer = createReducer(initialState, builder => {
  builder
    .addCase(actionCreators.fetchMasterData, () => ({ ...initialState, isLoading: true }))
    .addCase(memberProfileAnswers.masterDataLoaded, (_state, { payload }) => ({
      ...initialState,
      masterDataInfo: payload,
    }))
    .addCase(memberProfileAnswers.masterDataFailed, (_state, { payload }) => ({
      ...initialState,
      error: payload,
    }))
})
