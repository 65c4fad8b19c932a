import { createReducer } from '@reduxjs/toolkit'
import type { MemberShop, UploadedImage } from '@/core/member/memberReplies'
import { addRequestCases } from '@/core/requestCases'
import type { ParkingRedeemStatus } from '@/features/parking/rules/redeemStatus'
import {
  type BonusPointOutcome,
  bonusPointRegistration,
  parkingPicture,
  parkingShopList,
  spendingRedemption,
} from './parkingReceiptUploadActions'

type ShopListState = { shopList: MemberShop[] | null; isLoading: boolean; error: unknown }

/** The last order of free parking for receipts, and the last registration of the same ones for points. */
type ReceiptUploadState = {
  /** Write-only. */
  redemptionStatus: ParkingRedeemStatus | null
  /** Write-only. */
  carParkRedeemHours: number | null
  /** Write-only. The end of the free parking, in the car park's own format. */
  freeHrTill: string | null
  /** Write-only. */
  autoCall: boolean
  /** Write-only. */
  error: unknown
  /** Write-only. */
  bonusRegistrationStatus: BonusPointOutcome['bonusRegistrationStatus'] | null
  /** Write-only. */
  submittedTransactionId: string | number | null
  /** Write-only. */
  bonusRegistrationErrorMessage: string | null
  /** Write-only. */
  totalBonusPointRegistrationInvoiceAmount: number | null
  isLoading: boolean
}

/** By the keys of the pictures. */
type ImageUploadState = {
  imageData: Record<string, UploadedImage | null>
  imageErrorData: Record<string, unknown>
  imageUploadingSate: Record<string, boolean>
}

declare module '@/core/state' {
  interface AppState {
    ParkingReceiptShopList: ShopListState
    ParkingReceiptUpload: ReceiptUploadState
    ParkingReceiptImageUpload: ImageUploadState
  }
}

const noShops: ShopListState = { shopList: null, isLoading: false, error: null }

export const shopListReducer = createReducer(noShops, builder => {
  addRequestCases(builder, parkingShopList, 'shopList', noShops)
})

const noRegistration = {
  bonusRegistrationStatus: null,
  submittedTransactionId: null,
  bonusRegistrationErrorMessage: null,
  totalBonusPointRegistrationInvoiceAmount: null,
}

const noReceipts: ReceiptUploadState = {
  redemptionStatus: null,
  carParkRedeemHours: null,
  freeHrTill: null,
  autoCall: false,
  error: null,
  ...noRegistration,
  isLoading: false,
}

export const receiptUploadReducer = createReducer(noReceipts, builder => {
  builder
    .addCase(spendingRedemption.request, () => ({ ...noReceipts, isLoading: true }))
    .addCase(bonusPointRegistration.request, state => {
      Object.assign(state, noRegistration, { isLoading: true })
    })
    .addCase(spendingRedemption.finished, (state, { payload }) => {
      Object.assign(state, payload, { isLoading: false })
    })
    .addCase(bonusPointRegistration.finished, (state, { payload }) => {
      Object.assign(state, payload, { isLoading: false })
    })
})

const noImages: ImageUploadState = { imageData: {}, imageErrorData: {}, imageUploadingSate: {} }

export const imageUploadReducer = createReducer(noImages, builder => {
  builder
    .addCase(parkingPicture.request, (state, { payload: { imageKey } }) => {
      // The path of the previous picture is removed, so that it is not sent instead of the new one.
      state.imageData[imageKey] = null
      state.imageUploadingSate[imageKey] = true
    })
    .addCase(parkingPicture.loaded, (state, { payload: { imageKey, data } }) => {
      state.imageData[imageKey] = data
      state.imageErrorData[imageKey] = null
      state.imageUploadingSate[imageKey] = false
    })
    .addCase(parkingPicture.failed, (state, { payload: { imageKey, data } }) => {
      state.imageData[imageKey] = null
      state.imageErrorData[imageKey] = data
      state.imageUploadingSate[imageKey] = false
    })
})
