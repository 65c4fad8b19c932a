import { createReducer } from '@reduxjs/toolkit'
import { addRequestCases } from '@/core/requestCases'
import {
  type ReceiptFilter,
  receiptStatus,
  receiptStatusActions,
  type ReceiptStatusReply,
} from './receiptStatusActions'

type ReceiptStatusState = {
  filter: ReceiptFilter
  receiptStatus: ReceiptStatusReply | null
  isLoading: boolean
  error: unknown
}

declare module '@/core/state' {
  interface AppState {
    receiptStatus: ReceiptStatusState
  }
}

const initialState: ReceiptStatusState = {
  filter: { categories: [] },
  receiptStatus: null,
  isLoading: false,
  error: null,
}

export const receiptStatusReducer = createReducer(initialState, builder => {
  addRequestCases(builder, receiptStatus, 'receiptStatus', initialState, { keeps: 'always' })
  builder
    .addCase(receiptStatusActions.updateFilter, (state, { payload }) => {
      state.filter = payload.filter
    })
    .addCase(receiptStatusActions.resetFilter, state => {
      state.filter = initialState.filter
    })
})
