import { createReducer, isAnyOf } from '@reduxjs/toolkit'
import { zarvoJson } from '@/features/settings/switches/zarvoJsonActions'
import { advertorial, qvAdvertorial } from './advertorialActions'
import type { Story } from './advertorialService'

type AdvertorialState = {
  advertorialState: { advertorialPayload: Story[] | null }
  isLoading: boolean
  /** Whether the stories did not come, or the switches, which select their feed. */
  hasFailed: boolean
}

declare module '@/core/state' {
  interface AppState {
    advertorial: AdvertorialState
  }
}

const initialState: AdvertorialState = {
  advertorialState: { advertorialPayload: null },
  isLoading: false,
  hasFailed: false,
}

/** A failure keeps the earlier stories. */
export const advertorialReducer = createReducer(initialState, builder => {
  builder
    .addCase(advertorial.loaded, (_state, { payload }) => ({
      advertorialState: { advertorialPayload: payload },
      isLoading: false,
      hasFailed: false,
    }))
    .addMatcher(isAnyOf(advertorial.request, qvAdvertorial.request), state => {
      state.isLoading = true
    })
    .addMatcher(isAnyOf(advertorial.failed, qvAdvertorial.failed, zarvoJson.failed), state => {
      state.isLoading = false
      state.hasFailed = true
    })
})
