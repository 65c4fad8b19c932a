import { createAction } from '@reduxjs/toolkit'
import type { ChosenGroup } from '@/ui/sortAndFilter/filterGroups'
import type { MerchantOffer, MerchantOfferList, SortInfos } from './merchantOffersDBHelper'

/** The screen where a bookmark changes. */
export const bookmarkOnScreen = {
  detail: 'detail',
  list: 'list',
  bookmarkedList: 'bookmarkedList',
} as const

export type BookmarkScreen = (typeof bookmarkOnScreen)[keyof typeof bookmarkOnScreen]

export const merchantOfferList = {
  request: createAction(
    'MERCHANT_OFFER_REQUEST',
    (
      mallIds: readonly number[],
      sortInfos: SortInfos | null = null,
      filterGroups: readonly ChosenGroup[] = [],
    ) => ({ payload: { mallIds, sortInfos, filterGroups } }),
  ),
  /** What is there before the rest, or after it. */
  part: createAction<Partial<MerchantOfferList>>('MERCHANT_OFFER_PART'),
  loaded: createAction<MerchantOfferList>('MERCHANT_OFFER_SUCCESS'),
  failed: createAction<unknown>('MERCHANT_OFFER_ERROR'),
}

export const merchantOfferDetail = {
  request: createAction(
    'MERCHANT_OFFER_DETAIL_REQUEST',
    (id: number, merchantOffer: MerchantOffer | null = null) => ({
      payload: { id, merchantOffer },
    }),
  ),
  /** Null for an offer that is gone. */
  loaded: createAction<MerchantOffer | null>('MERCHANT_OFFER_DETAIL_REQUEST_SUCCESS'),
  failed: createAction<unknown>('MERCHANT_OFFER_DETAIL_REQUEST_ERROR'),
}

export const merchantBookmarkToggle = {
  request: createAction(
    'MERCHANT_OFFER_TOGGLE_BOOKMARK_REQUEST',
    (id: number, onScreen: BookmarkScreen) => ({ payload: { id, onScreen } }),
  ),
  loaded: createAction<{ merchantOffer: MerchantOffer; onScreen: BookmarkScreen }>(
    'MERCHANT_OFFER_TOGGLE_BOOKMARK_REQUEST_SUCCESS',
  ),
  failed: createAction<unknown>('MERCHANT_OFFER_TOGGLE_BOOKMARK_REQUEST_ERROR'),
}

export const bookmarkedMerchantOfferList = {
  request: createAction<readonly number[]>('BOOKMARKED_MERCHANT_OFFERS_REQUEST'),
  loaded: createAction<MerchantOffer[]>('BOOKMARKED_MERCHANT_OFFERS_REQUEST_SUCCESS'),
  failed: createAction<unknown>('BOOKMARKED_MERCHANT_OFFERS_REQUEST_ERROR'),
}

/** What screens ask for. */
export const actionCreators = {
  /** Without an order and ticked categories, the nearest mall's offers come first, and all of them. */
  requestMerchantOffers: merchantOfferList.request,
  /** Makes an offer the one that its detail page shows; without the record it is looked up. */
  requestMerchantOfferDetail: merchantOfferDetail.request,
  requestToggleBookmark: merchantBookmarkToggle.request,
  requestBookmarkedMerchantOffers: bookmarkedMerchantOfferList.request,
}
