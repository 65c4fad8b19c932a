/*
 * Keeps whether the introduction was shown and the latest enumerations, each case replacing one
 * field in a copy of the state. The enumerations are null until they are loaded and again after a
 * failed request, so readers must expect null.
 */
import { createReducer } from '@reduxjs/toolkit'
import { actionCreators, type EnumValues, enumValues } from './homeActions'

type MallInfoState = { isShownVipIntro: boolean; enumValuesInfo: EnumValues | null }

declare module '@/core/state' {
  interface AppState {
    mallInfo: MallInfoState
  }
}

const initialState: MallInfoState = { isShownVipIntro: false, enumValuesInfo: null }

export const mallInfoReducer = createReducer(initialState, builder => {
  builder
    .addCase(actionCreators.updateVIPIntroStatus, (state, { payload }) => ({
      ...state,
      isShownVipIntro: payload,
    }))
    .addCase(enumValues.loaded, (state, { payload }) => ({
      ...state,
      enumValuesInfo: payload,
    }))
    .addCase(enumValues.failed, state => ({ ...state, enumValuesInfo: null }))
})
