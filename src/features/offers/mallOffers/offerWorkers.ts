import { createOffer, createOffers } from '@/core/database/offers'
import { requestWorker } from '@/core/requestWorker'
import type { FilterGroup } from '@/ui/sortAndFilter/filterGroups'
import { bookmarkedOfferList } from './bookmarkedOfferActions'
import { offerFilter, offerList } from './offerActions'
import { bookmarkToggle, offerDetail } from './offerDetailActions'
import type { FoundOffers } from './offersDBHelper'

/** Loaded with the first request, to keep the app's start small. */
const loadStore = async () => (await import('./offersDBHelper')).offersDBHelper

function toFilterGroups(offerCategories: FoundOffers['offerCategories']): FilterGroup[] {
  const categories = offerCategories.map(category => ({ ...category, selected: true }))
  return [{ groupId: 0, isAllSelected: true, categories }]
}

export const offerWorkers = [
  requestWorker(
    'question',
    offerList,
    async ({ payload: mallIds }, { show }) =>
      (await loadStore()).fetchOffers(mallIds, ({ offers, offerCategories }) =>
        show(
          offerList.part({
            ...(offers && { offers: createOffers(offers) }),
            ...(offerCategories && { filterGroups: toFilterGroups(offerCategories) }),
          }),
        ),
      ),
    {
      read: ({ offers, offerCategories }) => ({
        offers: createOffers(offers),
        filterGroups: toFilterGroups(offerCategories),
      }),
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
    { read: offer => createOffer(offer) },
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
