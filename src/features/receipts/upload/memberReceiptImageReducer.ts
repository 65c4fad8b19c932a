import { type ActionReducerMapBuilder, createReducer, type PayloadAction } from '@reduxjs/toolkit'
import type { UploadedImage } from '@/core/member/memberReplies'
import {
  paymentSlipUpload,
  receiptUpload,
  receiptUploadActions,
  recognitionJob,
  type RecognitionJob,
  recognitionResult,
  type RecognitionResult,
} from './receiptUploadActions'

/** The uploaded pictures of a receipt, and what the member service has read in them. */
type MemberReceiptImageState = {
  receiptTransactionImageInfo: UploadedImage | null
  receiptTransactionImageLoading: boolean
  receiptTransactionImageResError: unknown
  receiptElectronicTransactionImageInfo: UploadedImage | null
  receiptElectronicTransactionImageLoading: boolean
  receiptElectronicTransactionImageResError: unknown
  receiptTransactionImageOCRIdInfo: RecognitionJob | null
  receiptTransactionImageOCRIdInfoLoading: boolean
  receiptTransactionImageOCRIdInfoError: unknown
  receiptTransactionImageOCRResultInfo: RecognitionResult | null
  receiptTransactionImageOCRResultLoading: boolean
  receiptTransactionImageResOCRResultError: unknown
}

declare module '@/core/state' {
  interface AppState {
    memberReceiptImage: MemberReceiptImageState
  }
}

const initialState: MemberReceiptImageState = {
  receiptTransactionImageInfo: null,
  receiptTransactionImageLoading: false,
  receiptTransactionImageResError: null,
  receiptElectronicTransactionImageInfo: null,
  receiptElectronicTransactionImageLoading: false,
  receiptElectronicTransactionImageResError: null,
  receiptTransactionImageOCRIdInfo: null,
  receiptTransactionImageOCRIdInfoLoading: false,
  receiptTransactionImageOCRIdInfoError: null,
  receiptTransactionImageOCRResultInfo: null,
  receiptTransactionImageOCRResultLoading: false,
  receiptTransactionImageResOCRResultError: null,
}

type Field = keyof MemberReceiptImageState
type Answer = { type: string }

/** The cases of one kind of request, which has three fields of its own. */
function addGroup(
  builder: ActionReducerMapBuilder<MemberReceiptImageState>,
  family: { request: Answer; loaded: Answer; failed: Answer },
  [result, loading, error]: [result: Field, loading: Field, error: Field],
) {
  const addCase = ({ type }: Answer, change: (payload: unknown) => object) =>
    builder.addCase(type, (state, { payload }: PayloadAction<unknown>) => {
      Object.assign(state, { [result]: null, [loading]: false, [error]: null }, change(payload))
    })
  addCase(family.request, () => ({ [loading]: true }))
  addCase(family.loaded, payload => ({ [result]: payload }))
  addCase(family.failed, payload => ({ [error]: payload }))
}

export const memberReceiptImageReducer = createReducer(initialState, builder => {
  builder.addCase(receiptUploadActions.receiptImageUploadInit, () => initialState)
  addGroup(builder, receiptUpload, [
    'receiptTransactionImageInfo',
    'receiptTransactionImageLoading',
    'receiptTransactionImageResError',
  ])
  addGroup(builder, paymentSlipUpload, [
    'receiptElectronicTransactionImageInfo',
    'receiptElectronicTransactionImageLoading',
    'receiptElectronicTransactionImageResError',
  ])
  addGroup(builder, recognitionJob, [
    'receiptTransactionImageOCRIdInfo',
    'receiptTransactionImageOCRIdInfoLoading',
    'receiptTransactionImageOCRIdInfoError',
  ])
  addGroup(builder, recognitionResult, [
    'receiptTransactionImageOCRResultInfo',
    'receiptTransactionImageOCRResultLoading',
    'receiptTransactionImageResOCRResultError',
  ])
})
