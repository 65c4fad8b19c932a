import { requestWorker } from '@/core/requestWorker'
import {
  bookmarkedMerchantOfferList,
  merchantBookmarkToggle,
  merchantOfferDetail,
  merchantOfferList,
} from './merchantOfferActions'

/** Loaded with the first request, to keep the app's start small. */
const loadStore = async () => (await import('./merchantOffersDBHelper')).merchantOffersDBHelper

export const merchantOfferWorkers = [
  requestWorker(
    'question',
    merchantOfferList,
    async ({ payload: { mallIds, sortInfos, filterGroups } }, { show }) =>
      (await loadStore()).fetchMerchantOffers(mallIds, sortInfos, filterGroups, part =>
        show(merchantOfferList.part(part)),
      ),
  ),
]

export const merchantOfferDetailWorkers = [
  requestWorker(
    'question',
    merchantOfferDetail,
    async ({ payload: { id, merchantOffer } }) =>
      merchantOffer ?? (await loadStore()).fetchMerchantOffer(id),
  ),
  requestWorker('order', merchantBookmarkToggle, async ({ payload: { id, onScreen } }) => ({
    merchantOffer: (await loadStore()).toggleBookmark(id),
    onScreen,
  })),
]

export const bookmarkedMerchantOfferWorkers = [
  requestWorker('question', bookmarkedMerchantOfferList, async ({ payload: mallIds }) =>
    (await loadStore()).fetchBookmarkedMerchantOffers(mallIds),
  ),
]
