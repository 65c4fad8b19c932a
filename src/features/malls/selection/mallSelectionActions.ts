import { createAction } from '@reduxjs/toolkit'
import type { Mall } from '@/core/database/records'
import type { PickerMenuItem } from '@/core/pickerState'

/** See `mallPickerActions` for the actions that load the malls and change the selected one. */
export const actionCreators = {
  /** Takes the JSON text of the shopper's first favourite. */
  selectedMall: createAction<string | undefined>('SELECTED_MALL'),
  doInitialCheck: createAction('INITAL_CHECK'),
}

export const mallAnswers = {
  mallsLoaded: createAction<Mall[]>('GET_MALLS_LIST_SUCCESS'),
  mallsFailed: createAction<unknown>('GET_MALLS_LIST_ERROR'),
  menuBuilt: createAction<PickerMenuItem[]>('INIT_MALL_PICKER_SUCCESS'),
  menuFailed: createAction<unknown>('INIT_MALL_PICKER_ERROR'),
}
