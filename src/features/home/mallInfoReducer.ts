import { createReducer } from '@reduxjs/toolkit'
import { type EnumValues, enumValues } from './homeActions'

type MallInfoState = { enumValuesInfo: EnumValues | null }

declare module '@/core/state' {
  interface AppState {
    mallInfo: MallInfoState
  }
}

const initialState: MallInfoState = { enumValuesInfo: null }

export const mallInfoReducer = createReducer(initialState, builder => {
  builder
    .addCase(enumValues.loaded, (state, { payload }) => ({
      ...state,
      enumValuesInfo: payload,
    }))
    .addCase(enumValues.failed, state => ({ ...state, enumValuesInfo: null }))
})
