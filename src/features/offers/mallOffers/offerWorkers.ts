import { createOffer, createOffers } from '@/core/database/offers'
import { requestWorker } from '@/core/requestWorker'
import { bookmarkedOfferList } from './bookmarkedOfferActions'
import { offerFilter, offerList } from './offerActions'
import { bookmarkToggle, offerDetail } from './offerDetailActions'

/** The store comes with the first request, and does not weigh on the app's start. */
const loadStore = async () => (await import('./offersDBHelper')).offersDBHelper

export const offerWorkers = [
  requestWorker(
    'question',
    offerList,
    async ({ payload: mallIds }) => (await loadStore()).fetchOffers(mallIds),
    {
      read({ offers, offerCategories }) {
        const categories = offerCategories.map(category => ({ ...category, selected: true }))
        const filterGroups = [{ groupId: 0, isAllSelected: true, categories }]
        return { offers: createOffers(offers), filterGroups }
      },
      onlyLatest: true,
    },
  ),
  requestWorker(
    'question',
    offerFilter,
    async ({ payload: { mallIds, sortIndex = 0, filterGroups = [] } }) => {
      const store = await loadStore()
      const list = { isMallOffer: true }
      return createOffers(store.fetchFromDBWithFilter(mallIds, sortIndex, filterGroups, list))
    },
  ),
]

export const offerDetailWorkers = [
  requestWorker(
    'question',
    offerDetail,
    async ({ payload: { offerId, mallId, offer } }) =>
      offer ?? (await loadStore()).fetchOffer(offerId, mallId),
    { read: offer => createOffer(offer), onlyLatest: true },
  ),
  requestWorker('order', bookmarkToggle, async ({ payload }) => ({
    ...payload,
    ...(await loadStore()).toggleBookmark(payload.offerId),
  })),
]

export const bookmarkedOfferWorkers = [
  requestWorker('question', bookmarkedOfferList, async () =>
    createOffers((await loadStore()).fetchBookmarkedOffers()),
  ),
]
