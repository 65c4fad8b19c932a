import { useEffect, useEffectEvent } from 'react'
import { useRecords } from '@/core/database/useRecords'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { useListedMalls } from '@/features/malls/picker/useListedMalls'
import { EmptyBookmarkView } from '@/ui/display/EmptyView'
import { actionCreators, bookmarkOnScreen } from './merchantOfferActions'
import { MerchantOfferGrid } from './MerchantOfferGrid'
import { merchantOffersDBHelper } from './merchantOffersDBHelper'

/** The bookmarked merchant offers of the selected mall or, for all malls, of the three nearest. */
export function BookmarkedMerchantOfferList({ onExplore }: { onExplore: () => void }) {
  const dispatch = useAppDispatch()
  const { merchantOffers, isLoading, error } = useAppSelector(
    state => state.bookmarkedMerchantOffers,
  )
  const { mallIds, isLocating, locate } = useListedMalls()
  function load() {
    if (mallIds.length > 0) dispatch(actionCreators.requestBookmarkedMerchantOffers(mallIds))
  }
  const loadShown = useEffectEvent(load)
  const stored = useRecords(() => merchantOffersDBHelper.fetchBookmarkedMerchantOffers(mallIds))
  const shownIds = mallIds.join()
  useEffect(() => loadShown(), [stored, shownIds])

  return (
    <MerchantOfferGrid
      data={mallIds.length > 0 ? merchantOffers : []}
      isLoading={isLoading || isLocating}
      error={error}
      onScreen={bookmarkOnScreen.bookmarkedList}
      onRefresh={locate ?? load}
      ListEmptyComponent={
        <EmptyBookmarkView
          boldTitle="txt_no_bookmarks_yet"
          title="txt_check_out_offer"
          onExplore={onExplore}
        />
      }
    />
  )
}
