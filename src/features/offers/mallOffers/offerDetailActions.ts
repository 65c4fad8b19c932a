import { createAction } from '@reduxjs/toolkit'
import type { ShownOffer } from './offerActions'
import type { Offer } from './offersDBHelper'

export const bookmarkOnScreen = {
  detail: 'detail',
  offers: 'offers',
  bookmarkedOffers: 'bookmarkOffers',
} as const

export type BookmarkScreen = (typeof bookmarkOnScreen)[keyof typeof bookmarkOnScreen]

type Bookmark = { offerId: number; onScreen: BookmarkScreen; isBookmarked: boolean }

export const offerDetail = {
  request: createAction(
    'OFFER_DETAIL_REQUEST',
    (offerId: number, mallId: number, offer: Offer | null = null) => ({
      payload: { offerId, mallId, offer },
    }),
  ),
  /** Null if the offer does not exist any more. */
  loaded: createAction<ShownOffer | null>('OFFER_DETAIL_REQUEST_SUCCESS'),
  failed: createAction<unknown>('OFFER_DETAIL_REQUEST_ERROR'),
}

export const bookmarkToggle = {
  request: createAction(
    'OFFER_TOGGLE_BOOKMARK_REQUEST',
    (offerId: number, onScreen: BookmarkScreen) => ({ payload: { offerId, onScreen } }),
  ),
  loaded: createAction<Bookmark>('OFFER_TOGGLE_BOOKMARK_REQUEST_SUCESS'),
  failed: createAction<unknown>('OFFER_TOGGLE_BOOKMARK_REQUEST_ERROR'),
}

export const actionCreators = {
  /** Selects the offer for the detail page. Without its record, the offer is loaded. */
  requestOfferDetail: offerDetail.request,
  requestOfferDetailReset: createAction('OFFER_DETAIL_RESET_REQUEST'),
  requestToggleBookmark: bookmarkToggle.request,
}
