import { createReducer } from '@reduxjs/toolkit'
import { advertorial } from './advertorialActions'
import type { Story } from './advertorialService'

type AdvertorialState = {
  advertorialState: { advertorialPayload: Story[] | null }
}

declare module '@/core/state' {
  interface AppState {
    advertorial: AdvertorialState
  }
}

const initialState: AdvertorialState = { advertorialState: { advertorialPayload: null } }

/** A failure keeps the earlier stories. */
export const advertorialReducer = createReducer(initialState, builder => {
  builder.addCase(advertorial.loaded, (_state, { payload }) => ({
    advertorialState: { advertorialPayload: payload },
  }))
})
