import { createAction } from '@reduxjs/toolkit'
import type { SpendingTransaction } from '@/core/member/memberReplies'
import type { ResponseEnvelope } from '@/core/requests/request'

export type ReceiptStatusReply = ResponseEnvelope<{
  memberSpendingTransactionList: SpendingTransaction[]
}>

/** The statuses to show; an empty list stands for all. */
export type ReceiptFilter = { categories: SpendingTransaction['status'][] }

export const receiptStatus = {
  request: createAction('RECEIPT_STATUS_REQUEST', (loginToken: string) => ({
    payload: { loginToken },
  })),
  loaded: createAction<ReceiptStatusReply>('RECEIPT_STATUS_SUCCESS'),
  failed: createAction<unknown>('RECEIPT_STATUS_ERROR'),
}

export const receiptStatusActions = {
  receiptStatus: receiptStatus.request,
  updateFilter: createAction('RECEIPT_UPDATE_FILTER', (filter: ReceiptFilter) => ({
    payload: { filter },
  })),
  resetFilter: createAction('RECEIPT_RESET_FILTER'),
}
