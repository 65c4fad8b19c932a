import { useEffect, useEffectEvent } from 'react'
import type { TextKey } from '@/core/language/i18n'
import { trackPageView } from '@/core/reports/tracking'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { useListedMalls } from '@/features/malls/picker/useListedMalls'
import { OfferFilterButton } from '@/features/offers/OfferFilterButton'
import { actionCreators } from './offerActions'
import { bookmarkOnScreen } from './offerDetailActions'
import { OfferGrid } from './OfferGrid'
import { OffersEmptyView } from './OffersEmptyView'

const sortItems: TextKey[] = ['txt_latest_date', 'txt_end_date']

/** The offers of the selected mall or, for all malls, of the three nearest. */
export function OffersTab() {
  const dispatch = useAppDispatch()
  const { offers, isLoading, error, sortIndex, filterGroups } = useAppSelector(
    state => state.offers,
  )
  const { selectedMall, isAllMalls, mallIds, isLocating, locate } = useListedMalls()
  const load = () => void dispatch(actionCreators.requestOffers(mallIds))
  const loadShown = useEffectEvent(load)
  const shownIds = mallIds.join()
  useEffect(() => loadShown(), [selectedMall, shownIds])
  useEffect(() => trackPageView('offers_list', { mallId: selectedMall }), [selectedMall])

  return (
    <OfferGrid
      data={offers}
      isLoading={isLoading || isLocating}
      error={error}
      onScreen={bookmarkOnScreen.offers}
      onRefresh={locate ?? load}
      ListEmptyComponent={<OffersEmptyView />}
      floating={
        !isLoading && (
          <OfferFilterButton
            hasOffers={offers.length > 0}
            sortIndex={sortIndex}
            sortItems={isAllMalls ? ['txt_nearBy', ...sortItems] : sortItems}
            filterGroups={filterGroups}
            onSubmit={choice =>
              dispatch(actionCreators.requestFilterOffers({ ...choice, mallIds }))
            }
          />
        )
      }
    />
  )
}
