import { useCallback, type ComponentProps } from 'react'
import { NavigationService } from '@/core/navigation'
import { store } from '@/core/state'
import { OfferColumns } from '@/features/offers/OfferColumns'
import { actionCreators, type BookmarkScreen } from './merchantOfferActions'
import { MerchantOfferItem } from './MerchantOfferItem'
import type { MerchantOffer } from './merchantOffersDBHelper'

type MerchantOfferGridProps = Omit<
  ComponentProps<typeof OfferColumns<MerchantOffer>>,
  'renderItem'
> & {
  /** The screen that is reported when a bookmark changes here. */
  onScreen: BookmarkScreen
}

export function MerchantOfferGrid({ onScreen, ...list }: MerchantOfferGridProps) {
  const toggleBookmark = useCallback(
    (id: number) => void store.dispatch(actionCreators.requestToggleBookmark(id, onScreen)),
    [onScreen],
  )
  return (
    <OfferColumns
      {...list}
      renderItem={({ item }) => (
        <MerchantOfferItem offer={item} onPress={openOffer} onToggleBookmark={toggleBookmark} />
      )}
    />
  )
}

function openOffer(id: number) {
  store.dispatch(actionCreators.requestMerchantOfferDetail(id))
  NavigationService.navigate('MerchantOfferDetail')
}
