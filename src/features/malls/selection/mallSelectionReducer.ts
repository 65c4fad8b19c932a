import { createReducer } from '@reduxjs/toolkit'
import { actionCreators } from './mallSelectionActions'

/** The first favourite: the mall's record at the time of the choice, of which only this field is declared. */
type SelectedMall = {
  /** Write-only. */
  id: number
}

type MallSelectionState = {
  selectedMall: SelectedMall | null
  /** Whether the stored selection has been read in this run. */
  initialCheck: boolean
}

declare module '@/core/state' {
  interface AppState {
    mallSelection: MallSelectionState
  }
}

const initialState: MallSelectionState = { selectedMall: null, initialCheck: false }

export const mallSelectionReducer = createReducer(initialState, builder => {
  builder.addCase(actionCreators.selectedMall, (_state, { payload }) => ({
    selectedMall: payload ? (JSON.parse(payload) as SelectedMall) : null,
    initialCheck: true,
  }))
})
