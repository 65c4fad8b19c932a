import { createOffer, createOffers } from '@/core/database/offers'
import { requestWorker } from '@/core/requestWorker'
import { bookmarkedOfferList } from './bookmarkedOfferActions'
import { offerFilter, offerList } from './offerActions'
import { bookmarkToggle, offerDetail } from './offerDetailActions'
import { offersDBHelper } from './offersDBHelper'

export const offerWorkers = [
  requestWorker(offerList, ({ payload: mallIds }) => offersDBHelper.fetchOffers(mallIds), {
    read({ offers, offerCategories }) {
      const categories = offerCategories.map(category => ({ ...category, selected: true }))
      const filterGroups = [{ groupId: 0, isAllSelected: true, categories }]
      return { offers: createOffers(offers), filterGroups }
    },
    onlyLatest: true,
  }),
  requestWorker(offerFilter, ({ payload: { mallIds, sortIndex = 0, filterGroups = [] } }) =>
    createOffers(
      offersDBHelper.fetchFromDBWithFilter(mallIds, sortIndex, filterGroups, { isMallOffer: true }),
    ),
  ),
]

export const offerDetailWorkers = [
  requestWorker(
    offerDetail,
    async ({ payload: { offerId, mallId, offer } }) =>
      offer ?? offersDBHelper.fetchOffer(offerId, mallId),
    { read: offer => createOffer(offer), onlyLatest: true },
  ),
  requestWorker(bookmarkToggle, ({ payload }) => ({
    ...payload,
    ...offersDBHelper.toggleBookmark(payload.offerId),
  })),
]

export const bookmarkedOfferWorkers = [
  requestWorker(bookmarkedOfferList, () => createOffers(offersDBHelper.fetchBookmarkedOffers())),
]
