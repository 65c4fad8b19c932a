import { createReducer } from '@reduxjs/toolkit'
import { aboutUs } from './aboutUsActions'
import type { AboutUs } from './aboutUsService'

type AboutUsState = {
  aboutUs: AboutUs | null
  /** Write-only. */
  error: unknown
}

declare module '@/core/state' {
  interface AppState {
    aboutUs: AboutUsState
  }
}

const initialState: AboutUsState = { aboutUs: null, error: null }

export const aboutUsReducer = createReducer(initialState, builder => {
  builder
    .addCase(aboutUs.loaded, (_state, { payload }) => ({ aboutUs: payload, error: null }))
    .addCase(aboutUs.failed, (state, { payload }) => ({ ...state, error: payload }))
})
