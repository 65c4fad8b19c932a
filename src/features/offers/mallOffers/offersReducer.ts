import { createReducer } from '@reduxjs/toolkit'
import { type FilterGroup, updateFilterGroups } from '@/ui/sortAndFilter/filterGroups'
import { offerFilter, offerList, type ShownOffer } from './offerActions'
import { bookmarkToggle } from './offerDetailActions'

type OffersState = {
  offers: ShownOffer[]
  isLoading: boolean
  /** One group: the categories of the offers. */
  filterGroups: FilterGroup[]
  /** The position of the order in the list that shoppers choose from. */
  sortIndex: number
  error: unknown
}

declare module '@/core/state' {
  interface AppState {
    offers: OffersState
  }
}

const noCategories: FilterGroup[] = [{ groupId: 0, isAllSelected: true, categories: [] }]

const initialState: OffersState = {
  offers: [],
  isLoading: false,
  filterGroups: noCategories,
  sortIndex: 1,
  error: null,
}

export const offersReducer = createReducer(initialState, builder => {
  builder
    .addCase(offerList.request, ({ error }) => ({
      ...initialState,
      isLoading: true,
      sortIndex: 0,
      error,
    }))
    .addCase(offerList.part, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(offerList.loaded, (state, { payload }) => ({
      ...state,
      ...payload,
      isLoading: false,
      error: null,
    }))
    .addCase(offerList.failed, (state, { payload }) => ({
      ...state,
      isLoading: false,
      error: payload,
    }))
    .addCase(offerFilter.request, (state, { payload: { sortIndex = 0, filterGroups } }) => ({
      ...state,
      sortIndex,
      filterGroups: updateFilterGroups(state.filterGroups, filterGroups),
    }))
    .addCase(offerFilter.loaded, (state, { payload }) => ({ ...state, offers: payload }))
    .addCase(offerFilter.failed, (state, { payload }) => ({ ...state, error: payload }))
    .addCase(bookmarkToggle.loaded, ({ offers }, { payload: { offerId, isBookmarked } }) => {
      const offer = offers.find(({ id }) => id === offerId)
      if (offer) offer.isBookmarked = isBookmarked
    })
})
