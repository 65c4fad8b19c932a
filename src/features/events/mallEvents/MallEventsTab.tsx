import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useEffectEvent } from 'react'
import { NavigationService } from '@/core/navigation'
import { trackPageView } from '@/core/reports/tracking'
import { store, useAppDispatch, useAppSelector } from '@/core/state'
import { toggleEventBookmark } from '@/features/events/bookmarks/eventBookmark'
import { actionCreators, type EventSorting } from '@/features/events/eventActions'
import { ORDER_LATEST, ORDER_NEARBY } from '@/features/events/eventOrders'
import { OrderedEventList } from '@/features/events/OrderedEventList'
import type { MallEvent } from '@/features/events/records/eventRecords'
import {
  SORT_TYPE_EVENT_DATE,
  SORT_TYPE_LATEST_ADDED,
  SORT_TYPE_NEARBY,
} from '@/features/events/records/eventService'
import { PAGE_SIZE } from '@/ui/lists/paging'
import { MallEventItem } from './MallEventItem'

/** In the order of the list that shoppers choose from. */
const sortTypes = [SORT_TYPE_LATEST_ADDED, SORT_TYPE_EVENT_DATE, SORT_TYPE_NEARBY] as const

const trackView = () =>
  trackPageView('mall_event_list', { mallId: store.getState().details.selectedMall })

const openEvent = (event: MallEvent) => NavigationService.navigate('MallEventDetail', { event })

export function MallEventsTab() {
  const dispatch = useAppDispatch()
  const selectedMall = useAppSelector(state => state.details.selectedMall)
  const vipLanguage = useAppSelector(state => state.settings.vipLanguage)
  const list = useAppSelector(state => state.mallEvents)
  const { events, isLoading, error, allMallEventCurrentPage, totalpages } = list

  function loadPage(page: number, { sortIndex = ORDER_LATEST, currentLocation }: EventSorting) {
    const start = page * PAGE_SIZE
    const sortType = sortTypes[sortIndex] ?? SORT_TYPE_LATEST_ADDED
    dispatch(
      actionCreators.fetchAllMallsEvents(
        selectedMall,
        vipLanguage,
        start,
        start + PAGE_SIZE,
        sortType,
        currentLocation,
      ),
    )
  }
  function sort(order: EventSorting) {
    dispatch(actionCreators.applyMallsEventSortingAndFilteringAllMall(order))
    loadPage(0, order)
    if (order.sortIndex === ORDER_NEARBY) trackView()
  }
  const loadMall = useEffectEvent(() => sort({ sortIndex: ORDER_LATEST }))
  useEffect(() => loadMall(), [selectedMall])
  useFocusEffect(useCallback(() => trackView(), []))

  return (
    <OrderedEventList
      data={events}
      isLoading={isLoading}
      error={error}
      onRefresh={() => loadPage(0, list)}
      onLoadMore={
        allMallEventCurrentPage < totalpages
          ? () => loadPage(allMallEventCurrentPage, list)
          : undefined
      }
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => (
        <MallEventItem
          event={item}
          onPressEvent={openEvent}
          onToggleBookmark={toggleEventBookmark}
        />
      )}
      sortIndex={list.sortIndex}
      onSort={sort}
    />
  )
}
