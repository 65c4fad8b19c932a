import { createReducer } from '@reduxjs/toolkit'
import { aboutUsAnswers } from './aboutUsActions'
import type { AboutUs } from './aboutUsService'

type AboutUsState = { aboutUs: AboutUs | null; error: unknown }

declare module '@/core/state' {
  interface AppState {
    aboutUs: AboutUsState
  }
}

const initialState: AboutUsState = { aboutUs: null, error: null }

export const aboutUsReducer = createReducer(initialState, builder => {
  builder
    .addCase(aboutUsAnswers.aboutUsLoaded, (_state, { payload }) => ({
      aboutUs: payload.aboutUs,
      error: null,
    }))
    .addCase(aboutUsAnswers.aboutUsFailed, (state, { payload }) => ({
      ...state,
      error: payload.error,
    }))
})
