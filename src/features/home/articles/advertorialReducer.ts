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

/** The stories stay until others come, whatever fails. */
export const advertorialReducer = createReducer(initialState, builder => {
  builder.addCase(advertorial.loaded, (_state, { payload }) => ({
    advertorialState: { advertorialPayload: payload },
  }))
})
