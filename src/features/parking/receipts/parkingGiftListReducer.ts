import { createReducer } from '@reduxjs/toolkit'
import type { ParkingGift } from '@/features/parking/service/memberCarParks'
import { spendingGiftList } from './parkingReceiptUploadActions'

type ParkingGiftListState = {
  /** The free hours for spending in the mall of the current car; null until they are loaded. */
  orderedGiftList: ParkingGift[] | null
  isLoading: boolean
  error: unknown
}

declare module '@/core/state' {
  interface AppState {
    parkingGiftList: ParkingGiftListState
  }
}

const initialState: ParkingGiftListState = { orderedGiftList: null, isLoading: false, error: null }

export const parkingGiftListReducer = createReducer(initialState, builder => {
  builder
    .addCase(spendingGiftList.request, () => ({ ...initialState, isLoading: true }))
    .addCase(spendingGiftList.finished, (_state, { payload }) => ({ ...payload, isLoading: false }))
})
