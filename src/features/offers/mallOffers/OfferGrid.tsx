import { useCallback, type ComponentProps } from 'react'
import { useAppDispatch } from '@/core/state'
import { OfferColumns } from '@/features/offers/OfferColumns'
import type { ShownOffer } from './offerActions'
import { actionCreators, type BookmarkScreen } from './offerDetailActions'
import { OfferGridItem } from './OfferGridItem'
import { openListedOffer } from './openOffer'
import { useOfferDetailReset } from './useOfferDetailReset'

type OfferGridProps = Omit<ComponentProps<typeof OfferColumns<ShownOffer>>, 'renderItem'> & {
  /** The screen that is reported when a bookmark changes here. */
  onScreen: BookmarkScreen
}

export function OfferGrid({ onScreen, ...list }: OfferGridProps) {
  const dispatch = useAppDispatch()
  useOfferDetailReset()
  const toggleBookmark = useCallback(
    (offerId: number) => void dispatch(actionCreators.requestToggleBookmark(offerId, onScreen)),
    [dispatch, onScreen],
  )
  return (
    <OfferColumns
      {...list}
      renderItem={({ item }) => (
        <OfferGridItem offer={item} onPress={openListedOffer} onToggleBookmark={toggleBookmark} />
      )}
    />
  )
}
