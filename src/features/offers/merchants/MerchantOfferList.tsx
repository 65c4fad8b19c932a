import { useRef, useState } from 'react'
import type { FlatList } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { useListedMalls } from '@/features/offers/useListedMalls'
import { FILTER_BUTTON_ROOM, SortFilterButton } from '@/ui/sortAndFilter/SortFilterButton'
import type { SortFilterResult } from '@/ui/sortAndFilter/sortFilterForm'
import { actionCreators, bookmarkOnScreen } from './merchantOfferActions'
import { MerchantOfferGrid } from './MerchantOfferGrid'
import type { ChosenGroup, MerchantOffer, SortInfos } from './merchantOffersDBHelper'
import { useLoadInFront } from './useLoadInFront'

/** What shoppers choose from. One mall has no nearest. */
const orders = [
  { name: 'txt_nearBy', reverse: false, sortByMall: true },
  { name: 'txt_shop_name_a_z', reverse: false, sortByMall: false },
  { name: 'txt_shop_name_z_a', reverse: true, sortByMall: false },
] as const

type Choice = { mallId: number; sortInfos?: SortInfos; filterGroups?: readonly ChosenGroup[] }

/** The merchant offers of the selected mall or, for all malls, of the three nearest. */
export function MerchantOfferList() {
  const dispatch = useAppDispatch()
  const { merchantOffers, isLoading, error, filterGroups, sortInfos } = useAppSelector(
    state => state.merchantOffers,
  )
  const { selectedMall, isAllMalls, mallIds, isLocating, locate } = useListedMalls()
  const grid = useRef<FlatList<MerchantOffer>>(null)
  const scrollToTop = () => grid.current?.scrollToOffset({ offset: 0, animated: true })

  // An order and a filter are chosen for one mall: the next one begins without them.
  const [choice, setChoice] = useState<Choice>()
  function load(chosen: Choice | undefined) {
    const inForce = chosen?.mallId === selectedMall ? chosen : undefined
    if (mallIds.length === 0) return
    dispatch(
      actionCreators.requestMerchantOffers(mallIds, inForce?.sortInfos, inForce?.filterGroups),
    )
  }
  useLoadInFront(() => load(choice), String([selectedMall, ...mallIds]))
  function refresh() {
    setChoice(undefined)
    load(undefined)
    scrollToTop()
  }
  const shownOrders = isAllMalls ? orders : orders.slice(1)
  // The list loads with it as soon as it is back in front.
  function choose({ sortIndex = 0, filterGroups: chosenGroups }: SortFilterResult) {
    setChoice({
      mallId: selectedMall,
      sortInfos: shownOrders[sortIndex],
      filterGroups: chosenGroups,
    })
    scrollToTop()
  }

  const offers = (mallIds.length > 0 && merchantOffers) || []
  const isFiltered = filterGroups.some(({ isAllSelected }) => !isAllSelected)
  const chosenOrder = shownOrders.findIndex(
    ({ reverse, sortByMall }) =>
      reverse === sortInfos?.reverse && sortByMall === sortInfos.sortByMall,
  )
  return (
    <>
      <MerchantOfferGrid
        ref={grid}
        data={offers}
        isLoading={isLoading || isLocating}
        error={error}
        onScreen={bookmarkOnScreen.list}
        headRoom={FILTER_BUTTON_ROOM}
        onRefresh={locate ?? refresh}
      />
      {!isLoading && (offers.length > 0 || isFiltered) && (
        <SortFilterButton
          sortIndex={Math.max(0, chosenOrder)}
          sortItems={shownOrders.map(({ name }) => name)}
          filterGroups={filterGroups.map(group => ({
            ...group,
            label: i18n.t('txt_offer_category'),
          }))}
          onSubmit={choose}
        />
      )}
    </>
  )
}
