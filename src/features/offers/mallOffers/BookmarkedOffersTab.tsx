import { useCallback, useEffect } from 'react'
import { useRecords } from '@/core/database/useRecords'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { ALL_MALL } from '@/core/values/mallIds'
import { EmptyBookmarkView } from '@/ui/display/EmptyView'
import { actionCreators } from './bookmarkedOfferActions'
import { bookmarkOnScreen } from './offerDetailActions'
import { OfferGrid } from './OfferGrid'
import { offersDBHelper } from './offersDBHelper'

export function BookmarkedOffersTab({ onExplore }: { onExplore: () => void }) {
  const dispatch = useAppDispatch()
  const { offers, isLoading, error } = useAppSelector(state => state.bookmarkedOffers)
  const selectedMall = useAppSelector(state => state.details.selectedMall)
  const load = useCallback(
    () => void dispatch(actionCreators.requestBookmarkedOffers()),
    [dispatch],
  )
  const stored = useRecords(offersDBHelper.fetchBookmarkedOffers)
  useEffect(load, [load, stored])

  const isShown = ({ mall_id }: { mall_id: number }) =>
    selectedMall === ALL_MALL || mall_id === selectedMall
  return (
    <OfferGrid
      data={offers.filter(isShown)}
      isLoading={isLoading}
      error={error}
      onRefresh={error ? load : undefined}
      onScreen={bookmarkOnScreen.bookmarkedOffers}
      ListEmptyComponent={<EmptyBookmarkView onExplore={onExplore} />}
    />
  )
}
