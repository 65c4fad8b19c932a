import { createReducer, isAnyOf } from '@reduxjs/toolkit'
import { vehicleRemoval } from './vehicleDetailActions'

declare module '@/core/state' {
  interface AppState {
    vehicleDetail: { isRemoving: boolean }
  }
}

export const vehicleDetailReducer = createReducer({ isRemoving: false }, builder => {
  builder
    .addCase(vehicleRemoval.request, () => ({ isRemoving: true }))
    .addMatcher(isAnyOf(vehicleRemoval.loaded, vehicleRemoval.failed), () => ({
      isRemoving: false,
    }))
})
