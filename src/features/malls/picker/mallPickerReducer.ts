import { createReducer } from '@reduxjs/toolkit'
import type { PickerState } from '@/core/pickerState'
import { ALL_MALL } from '@/core/values/mallIds'
import { mallDBHelper } from '@/features/malls/records/mallDBHelper'
import { mallAnswers } from '@/features/malls/selection/mallSelectionActions'
import { initMallPicker, updateMallHeaderIdx } from '@/ui/mallPicker/mallPickerActions'

const initialState: PickerState = {
  selectedMall: ALL_MALL,
  previousMall: ALL_MALL,
  menuIndex: 0,
  headerMenuItems: [],
  error: null,
  mallInfo: null,
}

const findInMenu = (items: readonly { id: number }[], mallId: number) =>
  mallId > 0 ? items.findIndex(({ id }) => id === mallId) : 0

export const mallPickerReducer = createReducer(initialState, builder => {
  builder
    .addCase(initMallPicker, state => ({ ...state, headerMenuItems: [] }))
    .addCase(mallAnswers.menuBuilt, (state, { payload }) => ({
      ...state,
      headerMenuItems: payload,
      menuIndex: findInMenu(payload, state.selectedMall),
    }))
    .addCase(mallAnswers.menuFailed, (state, { payload }) => ({ ...state, error: payload }))
    // A newer file may have changed the selected mall.
    .addCase(mallAnswers.mallsLoaded, state => ({
      ...state,
      mallInfo: mallDBHelper.getMallObjById(state.selectedMall),
    }))
    .addCase(updateMallHeaderIdx, (state, { payload }) => ({
      ...state,
      selectedMall: payload,
      previousMall: state.selectedMall,
      menuIndex: findInMenu(state.headerMenuItems, payload),
      mallInfo: mallDBHelper.getMallObjById(payload),
    }))
})
