import { createAction } from '@reduxjs/toolkit'
import type { ChosenGroup } from '@/ui/sortAndFilter/filterGroups'
import type { MerchantOffer, MerchantOfferList, SortInfos } from './merchantOffersDBHelper'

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
  /** A part of the list, which arrives before or after the rest. */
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
  /** Null if the offer does not exist any more. */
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

export const actionCreators = {
  /** By default, the offers of all categories, the nearest mall's first. */
  requestMerchantOffers: merchantOfferList.request,
  /** Selects the offer for the detail page. Without its record, the offer is loaded. */
  requestMerchantOfferDetail: merchantOfferDetail.request,
  requestToggleBookmark: merchantBookmarkToggle.request,
  requestBookmarkedMerchantOffers: bookmarkedMerchantOfferList.request,
}
