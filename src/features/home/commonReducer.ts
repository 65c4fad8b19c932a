import { createReducer } from '@reduxjs/toolkit'
import { commonActions } from './commonActions'

type CommonState = {
  /** Links wait until a mall is chosen, and for as long as a first login has not been completed. */
  shouldHandleDeeplink: boolean
}

declare module '@/core/state' {
  interface AppState {
    common: CommonState
  }
}

const initialState: CommonState = { shouldHandleDeeplink: false }

export const commonReducer = createReducer(initialState, builder => {
  builder
    .addCase(commonActions.requestHandleDeeplink, state => ({
      ...state,
      shouldHandleDeeplink: true,
    }))
    .addCase(commonActions.holdDeeplinks, state => ({ ...state, shouldHandleDeeplink: false }))
})
