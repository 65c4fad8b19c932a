import { useEffect, useEffectEvent } from 'react'
import { i18n, type TextKey } from '@/core/language/i18n'
import { trackPageView } from '@/core/reports/tracking'
import { ALL_MALL } from '@/core/settings/constants'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { getMallIdsFromCurrentLocation } from '@/core/values/distances'
import { useLocation } from '@/ui/location/useLocation'
import { updateMallHeaderIdx } from '@/ui/mallPicker/mallPickerActions'
import { FILTER_BUTTON_ROOM, SortFilterButton } from '@/ui/sortAndFilter/SortFilterButton'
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
  const malls = useAppSelector(state => state.allMallList.malls)
  const detail = useAppSelector(state => state.details)
  const { selectedMall, headerMenuItems } = detail
  const isAllMalls = selectedMall === ALL_MALL

  const { currentLocation, isLocating, checkGeolocationPermission } = useLocation({
    detail,
    // Without a position no mall is the nearest: the app goes on with the first of the menu.
    onLocationFailed() {
      const firstMall = headerMenuItems[1]
      // Somebody may have chosen a mall since.
      if (isAllMalls && firstMall) dispatch(updateMallHeaderIdx(firstMall.id))
    },
  })
  const mallIds = getMallIdsFromCurrentLocation(selectedMall, malls, currentLocation)
  const load = () => void dispatch(actionCreators.requestOffers(mallIds))
  const loadShown = useEffectEvent(load)
  const shownIds = mallIds.join()
  useEffect(() => loadShown(), [selectedMall, shownIds])
  useEffect(() => trackPageView('offers_list', { mallId: selectedMall }), [selectedMall])

  const isFiltered = filterGroups.some(({ categories }) => categories.some(one => !one.selected))
  const canFilter = !isLoading && (offers.length > 0 || isFiltered)
  const needsLocation = isAllMalls && !currentLocation
  return (
    <>
      <OfferGrid
        offers={offers}
        isLoading={isLoading || (needsLocation && isLocating)}
        error={error}
        onScreen={bookmarkOnScreen.offers}
        headRoom={FILTER_BUTTON_ROOM}
        onRefresh={needsLocation ? () => void checkGeolocationPermission() : load}
        emptyView={<OffersEmptyView />}
      />
      {canFilter && (
        <SortFilterButton
          sortIndex={sortIndex}
          sortItems={isAllMalls ? ['txt_nearBy', ...sortItems] : sortItems}
          filterGroups={filterGroups.map(group => ({
            ...group,
            label: i18n.t('txt_offer_category'),
          }))}
          onSubmit={choice => dispatch(actionCreators.requestFilterOffers({ ...choice, mallIds }))}
        />
      )}
    </>
  )
}
