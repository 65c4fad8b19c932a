import { createAction } from '@reduxjs/toolkit'
import type { Mall } from '@/core/database/records'
import type { PickerMenuItem } from '@/core/pickerState'

/**
 * The actions for screens. The mall picker has its own actions, which load the malls and change the selected
 * one: see `mallPickerActions`.
 */
export const actionCreators = {
  /** Takes the JSON text of the shopper's first favourite. */
  selectedMall: createAction<string | undefined>('SELECTED_MALL'),
  doInitialCheck: createAction('INITAL_CHECK'),
}

/** The answers of the workers. */
export const mallAnswers = {
  mallsLoaded: createAction<Mall[]>('GET_MALLS_LIST_SUCCESS'),
  mallsFailed: createAction<unknown>('GET_MALLS_LIST_ERROR'),
  menuBuilt: createAction<PickerMenuItem[]>('INIT_MALL_PICKER_SUCCESS'),
  menuFailed: createAction<unknown>('INIT_MALL_PICKER_ERROR'),
}
