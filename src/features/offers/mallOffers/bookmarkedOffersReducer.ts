import { createReducer } from '@reduxjs/toolkit'
import { addRequestCases } from '@/core/requestCases'
import { bookmarkedOfferList } from './bookmarkedOfferActions'
import type { ShownOffer } from './offerActions'
import { bookmarkOnScreen, bookmarkToggle } from './offerDetailActions'

type BookmarkedOffersState = { offers: ShownOffer[]; isLoading: boolean; error: unknown }

declare module '@/core/state' {
  interface AppState {
    bookmarkedOffers: BookmarkedOffersState
  }
}

const initialState: BookmarkedOffersState = { offers: [], isLoading: false, error: null }

export const bookmarkedOffersReducer = createReducer(initialState, builder => {
  // The list keeps its position for the return from an offer.
  addRequestCases(builder, bookmarkedOfferList, 'offers', initialState, { keeps: 'whileLoading' })
  builder.addCase(bookmarkToggle.loaded, (state, { payload: { offerId, onScreen } }) => {
    if (onScreen !== bookmarkOnScreen.bookmarkedOffers) return
    state.offers = state.offers.filter(({ id }) => id !== offerId)
  })
})
