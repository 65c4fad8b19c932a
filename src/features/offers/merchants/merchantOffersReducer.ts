import { createReducer } from '@reduxjs/toolkit'
import type { FilterGroup } from '@/ui/sortAndFilter/filterGroups'
import { merchantBookmarkToggle, merchantOfferList } from './merchantOfferActions'
import type { MerchantOffer, SortInfos } from './merchantOffersDBHelper'

type MerchantOffersState = {
  /** In the order to be shown; null before they are loaded. */
  merchantOffers: MerchantOffer[] | null
  mallIds: readonly number[]
  isLoading: boolean
  filterGroups: FilterGroup[]
  sortInfos: SortInfos | null
  error: unknown
}

declare module '@/core/state' {
  interface AppState {
    merchantOffers: MerchantOffersState
  }
}

const initialState: MerchantOffersState = {
  merchantOffers: null,
  mallIds: [],
  isLoading: false,
  filterGroups: [],
  sortInfos: null,
  error: null,
}

export const merchantOffersReducer = createReducer(initialState, builder => {
  builder
    .addCase(merchantOfferList.request, (state, { payload: { mallIds } }) => {
      // The old offers only stay for the same malls: they must not appear under the name of another.
      const isSameList = String(mallIds) === String(state.mallIds)
      const merchantOffers = isSameList ? state.merchantOffers : null
      return { ...state, merchantOffers, mallIds, isLoading: true }
    })
    .addCase(merchantOfferList.part, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(merchantOfferList.loaded, (state, { payload }) => ({
      ...state,
      ...payload,
      isLoading: false,
      error: null,
    }))
    .addCase(merchantOfferList.failed, (state, { payload }) => ({
      ...state,
      isLoading: false,
      error: payload,
    }))
    .addCase(merchantBookmarkToggle.loaded, ({ merchantOffers }, { payload }) => {
      const { id, isBookmarked } = payload.merchantOffer
      const offer = merchantOffers?.find(one => one.id === id)
      if (offer) offer.isBookmarked = isBookmarked
    })
})
