import { createAction, createReducer } from '@reduxjs/toolkit'

type SplashState = { showVideo: boolean }

declare module '@/core/state' {
  interface AppState {
    splash: SplashState
  }
}

export const splashVideoActions = {
  requestChangShowSplashVideo: createAction('CHANGE_SHOW_SPLASH_VIDEO_REQUEST'),
}

const initialState: SplashState = { showVideo: true }

export const splashReducer = createReducer(initialState, builder => {
  builder.addCase(splashVideoActions.requestChangShowSplashVideo, () => ({ showVideo: false }))
})
