import { useEffect, useEffectEvent, useRef } from 'react'
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native'

/** How near the end of the rows the next page is asked for, in heights of the list. */
const ON_END_REACT_THRESHOLD = 0.5

type ListEvents = {
  onLayout?: (event: LayoutChangeEvent) => void
  onContentSizeChange?: (width: number, height: number) => void
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void
}

/**
 * Asks for the next page when the end of the rows is near, once for each number of rows. FlatList's own
 * `onEndReached` leaves out a first page that doesn't fill the screen, and nobody can scroll that one.
 */
export function useNextPage(
  rowCount: number,
  isRefreshing: boolean,
  onLoadMore: (() => void) | undefined,
  { onLayout, onContentSizeChange, onScroll }: ListEvents,
): Required<ListEvents> {
  const list = useRef({ height: 0, content: 0, offset: 0, askedAt: 0 })

  function follow(change: Partial<typeof list.current>) {
    const now = Object.assign(list.current, change)
    // Under another page browsers measure nothing, and nobody has come to the end.
    if (now.height === 0 || now.content === 0) return
    const isNear = now.content - now.offset < now.height * (1 + ON_END_REACT_THRESHOLD)
    // Who scrolls away from the end and comes back asks again.
    if (!isNear) now.askedAt = 0
    if (!isNear || !onLoadMore || now.askedAt === rowCount) return
    now.askedAt = rowCount
    onLoadMore()
  }

  // A refreshed list may look like before, and the page that it had asked for never comes.
  const startAnew = useEffectEvent(() => follow({ askedAt: 0 }))
  useEffect(() => {
    if (!isRefreshing) startAnew()
  }, [isRefreshing])

  return {
    onLayout(event) {
      follow({ height: event.nativeEvent.layout.height })
      onLayout?.(event)
    },
    onContentSizeChange(width, height) {
      follow({ content: height })
      onContentSizeChange?.(width, height)
    },
    onScroll(event) {
      const { contentOffset, contentSize, layoutMeasurement } = event.nativeEvent
      follow({
        height: layoutMeasurement.height,
        content: contentSize.height,
        offset: contentOffset.y,
      })
      onScroll?.(event)
    },
  }
}
