import { createReducer } from '@reduxjs/toolkit'
import type { MallListState } from '@/core/pickerState'
import { mallAnswers } from '@/features/malls/selection/mallSelectionActions'
import { retriveMalls } from '@/ui/mallPicker/mallPickerActions'

const initialState: MallListState = { malls: [], mallsLoading: false, error: null }

export const allMallListReducer = createReducer(initialState, builder => {
  builder
    .addCase(retriveMalls, (state, { payload }) => ({
      ...state,
      mallsLoading: !payload.isFetchLocal,
    }))
    .addCase(mallAnswers.mallsLoaded, (_state, { payload }) => ({
      ...initialState,
      malls: payload,
    }))
    .addCase(mallAnswers.mallsFailed, (state, { payload }) => ({
      ...state,
      mallsLoading: false,
      error: payload,
    }))
})
