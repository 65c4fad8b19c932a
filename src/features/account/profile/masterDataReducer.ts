import { createReducer } from '@reduxjs/toolkit'
import type { MasterData } from '@/core/member/memberReplies'
import { addRequestCases } from '@/core/requestCases'
import { masterData } from './memberProfileActions'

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
  addRequestCases(builder, masterData, 'masterDataInfo', initialState)
})
