import { useEffect, useEffectEvent, useRef, type ComponentProps } from 'react'
import { i18n } from '@/core/language/i18n'
import { useAppSelector } from '@/core/state'
import { ALL_MALL } from '@/core/values/mallIds'
import { LoadedList } from '@/ui/lists/LoadedList'
import { RowDivider } from '@/ui/lists/RowDivider'
import { useLocation } from '@/ui/location/useLocation'
import { FILTER_BUTTON_ROOM, SortFilterButton } from '@/ui/sortAndFilter/SortFilterButton'
import type { EventSorting } from './eventActions'
import { getOrders, ORDER_NEARBY } from './eventOrders'

type OrderedEventListProps<Event> = ComponentProps<typeof LoadedList<Event>> & {
  sortIndex: number
  onSort: (order: EventSorting) => void
}

export function OrderedEventList<Event>({
  sortIndex,
  onSort,
  ...list
}: OrderedEventListProps<Event>) {
  const selectedMall = useAppSelector(state => state.details.selectedMall)
  const choose = useOrderChoice(selectedMall, onSort)
  const isEmptyYet = list.isLoading && list.data.length === 0
  return (
    <LoadedList
      {...list}
      ItemSeparatorComponent={RowDivider}
      headRoom={FILTER_BUTTON_ROOM}
      floating={
        !isEmptyYet && (
          <SortFilterButton
            sortIndex={sortIndex}
            sortItems={getOrders(selectedMall === ALL_MALL)}
            onSubmit={choose}
          />
        )
      }
      emptyText={i18n.t('txt_event_no_record_found')}
      emptyPicture="calendar"
    />
  )
}

/** The order by distance waits for the position, unless another order or mall is chosen meanwhile. */
function useOrderChoice(selectedMall: number, apply: (order: EventSorting) => void) {
  const isWaiting = useRef(false)
  useEffect(() => {
    isWaiting.current = false
  }, [selectedMall])
  const { currentLocation, checkGeolocationPermission } = useLocation({
    skipAutoCheck: true,
    onLocationFailed() {
      isWaiting.current = false
    },
    // After the return from the settings, the position may be allowed.
    onApplicationReactive() {
      if (isWaiting.current && !currentLocation) void checkGeolocationPermission(false)
    },
  })
  const applyPosition = useEffectEvent(() => {
    if (!isWaiting.current || !currentLocation) return
    isWaiting.current = false
    apply({ sortIndex: ORDER_NEARBY, currentLocation })
  })
  // Each check returns a new object, even if the position is the same.
  useEffect(() => applyPosition(), [currentLocation])

  return (order: EventSorting) => {
    isWaiting.current = order.sortIndex === ORDER_NEARBY
    if (isWaiting.current) void checkGeolocationPermission()
    else apply(order)
  }
}
