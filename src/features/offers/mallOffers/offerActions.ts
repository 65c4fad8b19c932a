import { createAction } from '@reduxjs/toolkit'
import type { createOffer } from '@/core/database/offers'
import type { FilterGroup } from '@/ui/sortAndFilter/filterGroups'
import type { SortFilterResult } from '@/ui/sortAndFilter/sortFilterForm'
import type { Offer } from './offersDBHelper'

/** An offer with the name of its mall. */
export type ShownOffer = NonNullable<ReturnType<typeof createOffer<Offer>>>

type OfferList = { offers: ShownOffer[]; filterGroups: FilterGroup[] }
type OfferFilter = SortFilterResult & { mallIds: number[] }

export const offerList = {
  request: createAction<number[]>('OFFER_REQUEST'),
  /** A part of the list, which arrives before or after the rest. */
  part: createAction<Partial<OfferList>>('OFFER_REQUEST_PART'),
  loaded: createAction<OfferList>('OFFER_REQUEST_SUCCESS'),
  failed: createAction<unknown>('OFFER_REQUEST_ERROR'),
}

export const offerFilter = {
  request: createAction<OfferFilter>('OFFER_FILTER_REQUEST'),
  loaded: createAction<ShownOffer[]>('OFFER_FILTER_REQUEST_SUCCESS'),
  failed: createAction<unknown>('OFFER_FILTER_REQUEST_ERROR'),
}

export const actionCreators = {
  requestOffers: offerList.request,
  requestFilterOffers: offerFilter.request,
}
