import { useEffect, useEffectEvent, useRef } from 'react'
import type { FlatList } from 'react-native'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { useListedMalls } from '@/features/malls/picker/useListedMalls'
import { OfferFilterButton } from '@/features/offers/OfferFilterButton'
import type { ChosenGroup } from '@/ui/sortAndFilter/filterGroups'
import { actionCreators, bookmarkOnScreen } from './merchantOfferActions'
import { MerchantOfferGrid } from './MerchantOfferGrid'
import type { MerchantOffer, SortInfos } from './merchantOffersDBHelper'

/** The orders to choose from. The first one is only offered for all malls. */
const orders = [
  { name: 'txt_nearBy', reverse: false, sortByMall: true },
  { name: 'txt_shop_name_a_z', reverse: false, sortByMall: false },
  { name: 'txt_shop_name_z_a', reverse: true, sortByMall: false },
] as const

/** The merchant offers of the selected mall or, for all malls, of the three nearest. */
export function MerchantOfferList() {
  const dispatch = useAppDispatch()
  const list = useAppSelector(state => state.merchantOffers)
  const { selectedMall, isAllMalls, mallIds, isLocating, locate } = useListedMalls()
  function load(sortInfos?: SortInfos, filterGroups?: readonly ChosenGroup[]) {
    if (mallIds.length === 0) return
    dispatch(actionCreators.requestMerchantOffers(mallIds, sortInfos, filterGroups))
  }
  const loadShown = useEffectEvent(() => load())
  const shownIds = mallIds.join()
  useEffect(() => loadShown(), [selectedMall, shownIds])

  const grid = useRef<FlatList<MerchantOffer>>(null)
  const scrollToTop = () => grid.current?.scrollToOffset({ offset: 0, animated: true })

  const offers = (mallIds.length > 0 && list.merchantOffers) || []
  const shownOrders = isAllMalls ? orders : orders.slice(1)
  const sortIndex = shownOrders.findIndex(
    ({ reverse, sortByMall }) =>
      reverse === list.sortInfos?.reverse && sortByMall === list.sortInfos.sortByMall,
  )
  return (
    <MerchantOfferGrid
      ref={grid}
      data={offers}
      isLoading={list.isLoading || isLocating}
      error={list.error}
      onScreen={bookmarkOnScreen.list}
      onRefresh={
        locate ??
        (() => {
          load()
          scrollToTop()
        })
      }
      floating={
        !list.isLoading && (
          <OfferFilterButton
            hasOffers={offers.length > 0}
            sortIndex={Math.max(0, sortIndex)}
            sortItems={shownOrders.map(({ name }) => name)}
            filterGroups={list.filterGroups}
            onSubmit={choice => {
              load(shownOrders[choice.sortIndex ?? 0], choice.filterGroups)
              scrollToTop()
            }}
          />
        )
      }
    />
  )
}
