import { createReducer } from '@reduxjs/toolkit'
import { type EnumValues, homeAnswers } from './homeActions'

type MallInfoState = { enumValuesInfo: EnumValues | null }

declare module '@/core/state' {
  interface AppState {
    mallInfo: MallInfoState
  }
}

const initialState: MallInfoState = { enumValuesInfo: null }

export const mallInfoReducer = createReducer(initialState, builder => {
  builder
    .addCase(homeAnswers.enumValuesLoaded, (state, { payload }) => ({
      ...state,
      enumValuesInfo: payload,
    }))
    .addCase(homeAnswers.enumValuesFailed, state => ({ ...state, enumValuesInfo: null }))
})
