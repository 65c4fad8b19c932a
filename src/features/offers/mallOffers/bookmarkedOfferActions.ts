import { createAction } from '@reduxjs/toolkit'
import type { ShownOffer } from './offerActions'

export const bookmarkedOfferList = {
  request: createAction('BOOKMARKED_OFFERS_REQUEST'),
  loaded: createAction<ShownOffer[]>('BOOKMARKED_OFFERS_REQUEST_SUCCESS'),
  failed: createAction<unknown>('BOOKMARKED_OFFERS_REQUEST_ERROR'),
}

export const actionCreators = { requestBookmarkedOffers: bookmarkedOfferList.request }
