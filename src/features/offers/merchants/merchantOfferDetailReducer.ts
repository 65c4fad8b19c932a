import { createReducer } from '@reduxjs/toolkit'
import {
  bookmarkOnScreen,
  merchantBookmarkToggle,
  merchantOfferDetail,
} from './merchantOfferActions'
import type { MerchantOffer } from './merchantOffersDBHelper'

type MerchantOfferDetailState = {
  /** Undefined while it is being loaded, null if it does not exist any more. */
  merchantOffer?: MerchantOffer | null
  /** Write-only. */
  error: unknown
}

declare module '@/core/state' {
  interface AppState {
    merchantOfferDetail: MerchantOfferDetailState
  }
}

const initialState: MerchantOfferDetailState = { error: null }

export const merchantOfferDetailReducer = createReducer(initialState, builder => {
  builder
    .addCase(merchantOfferDetail.request, () => initialState)
    .addCase(merchantOfferDetail.loaded, (state, { payload }) => ({
      ...state,
      merchantOffer: payload,
    }))
    .addCase(merchantOfferDetail.failed, (_state, { payload }) => ({
      merchantOffer: null,
      error: payload,
    }))
    .addCase(merchantBookmarkToggle.loaded, (state, { payload: { merchantOffer, onScreen } }) => {
      // The shopper may have opened another offer meanwhile.
      const isShown = state.merchantOffer?.id === merchantOffer.id
      return isShown && onScreen === bookmarkOnScreen.detail ? { ...state, merchantOffer } : state
    })
    .addCase(merchantBookmarkToggle.failed, (state, { payload }) => ({ ...state, error: payload }))
})
