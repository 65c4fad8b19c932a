import { createReducer } from '@reduxjs/toolkit'
import { addRequestCases } from '@/core/requestCases'
import {
  receiptSpending,
  type ReceiptSpendingReply,
  receiptUploadActions,
} from './receiptUploadActions'

type MemberReceiptSpendingState = {
  receiptSpendingInfo: ReceiptSpendingReply | null
  /** Write-only. */
  isLoading: boolean
  error: unknown
}

declare module '@/core/state' {
  interface AppState {
    memberReceiptSpending: MemberReceiptSpendingState
  }
}

const initialState: MemberReceiptSpendingState = {
  receiptSpendingInfo: null,
  isLoading: false,
  error: null,
}

export const memberReceiptSpendingReducer = createReducer(initialState, builder => {
  addRequestCases(builder, receiptSpending, 'receiptSpendingInfo', initialState)
  builder
    .addCase(receiptUploadActions.uploadReceiptSpendingInit, () => initialState)
    .addCase(receiptSpending.loggedOut, () => initialState)
})
