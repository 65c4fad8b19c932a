import { createReducer } from '@reduxjs/toolkit'
import { addRequestCases } from '@/core/requestCases'
import {
  bookmarkedMerchantOfferList,
  bookmarkOnScreen,
  merchantBookmarkToggle,
} from './merchantOfferActions'
import type { MerchantOffer } from './merchantOffersDBHelper'

type BookmarkedMerchantOffersState = {
  merchantOffers: MerchantOffer[]
  isLoading: boolean
  error: unknown
}

declare module '@/core/state' {
  interface AppState {
    bookmarkedMerchantOffers: BookmarkedMerchantOffersState
  }
}

const initialState: BookmarkedMerchantOffersState = {
  merchantOffers: [],
  isLoading: false,
  error: null,
}

export const bookmarkedMerchantOffersReducer = createReducer(initialState, builder => {
  // The list keeps its position for the return from an offer.
  addRequestCases(builder, bookmarkedMerchantOfferList, 'merchantOffers', initialState, {
    keeps: 'whileLoading',
  })
  builder.addCase(merchantBookmarkToggle.loaded, (state, { payload }) => {
    if (payload.onScreen !== bookmarkOnScreen.bookmarkedList) return
    const { id } = payload.merchantOffer
    state.merchantOffers = state.merchantOffers.filter(offer => offer.id !== id)
  })
})
