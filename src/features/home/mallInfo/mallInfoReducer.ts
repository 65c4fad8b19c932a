/*
 * Keeps the chosen mall, the enumerations and whether the introduction to the programme was shown.
 * The requests for the mall go through the shared request cases, and the other actions have cases
 * of their own that copy the state and replace just their fields.
 */
import { createReducer } from '@reduxjs/toolkit'
import type { Mall } from '@/core/database/records'
import { addRequestCases } from '@/core/requestCases'
import { actionCreators, mallInfo, vipIntroStatus } from '@/features/home/homeActions'
import { type EnumValues, enumValues } from '@/features/settings/settingsActions'

type MallInfoState = {
  /** Write-only. Null on a phone that has never shown it. */
  isShownVipIntro: boolean | null
  /** Write-only. */
  mallInfo: Mall | null
  /**
   * Null until the first values arrive.
   */
  enumValuesInfo: EnumValues | null
  /** Write-only. */
  isLoading: boolean
  /** Write-only. */
  error: unknown
}

declare module '@/core/state' {
  interface AppState {
    mallInfo: MallInfoState
  }
}

/**
 * The introduction starts as false, not null: null only comes from an answer that found nothing
 * stored.
 */
const initialState: MallInfoState = {
  isShownVipIntro: false,
  mallInfo: null,
  enumValuesInfo: null,
  isLoading: false,
  error: null,
}

export const mallInfoReducer = createReducer(initialState, builder => {
  addRequestCases(builder, mallInfo, 'mallInfo', initialState, {
    keeps: 'always',
    keepsError: 'always',
  })
  // A failed check of the introduction writes to the same error field as the requests for the
  // mall, so the field alone does not tell which of them failed. None of these cases touches the
  // loading flag.
  builder
    .addCase(actionCreators.updateVIPIntroStatus, (state, { payload }) => ({
      ...state,
      isShownVipIntro: payload,
    }))
    .addCase(vipIntroStatus.loaded, (state, { payload }) => ({
      ...state,
      isShownVipIntro: payload,
    }))
    .addCase(vipIntroStatus.failed, (state, { payload }) => ({
      ...state,
      isShownVipIntro: false,
      error: payload,
    }))
    // After a failure the earlier values stay, as the login needs the phone prefixes.
    .addCase(enumValues.loaded, (state, { payload }) => ({
      ...state,
      enumValuesInfo: payload,
    }))
})
