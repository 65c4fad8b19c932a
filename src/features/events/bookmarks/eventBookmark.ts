import type { UnknownAction } from '@reduxjs/toolkit'
import { answered } from '@/core/runWorkers'
import { store } from '@/core/state'
import { actionCreators } from '@/features/events/eventActions'
import {
  EVENT_TYPE_MALL,
  EVENT_TYPE_PREMIUM,
  eventDBHelper,
} from '@/features/events/records/eventDBHelper'
import type { MallEvent, PremiumEvent } from '@/features/events/records/eventRecords'
import { useTileBookmark } from '@/ui/display/useTileBookmark'

type Bookmarkable = MallEvent | PremiumEvent

/** Turns the bookmark of an event over. */
export const toggleEventBookmark = (event: Bookmarkable): UnknownAction =>
  store.dispatch(
    'eventId' in event
      ? actionCreators.togglePremiumEventBookmark(event)
      : actionCreators.toggleMallEventBookmark(event),
  )

const hasBookmark = (event: Bookmarkable) =>
  'eventId' in event
    ? eventDBHelper.hasBookMark(event.eventId, EVENT_TYPE_PREMIUM)
    : eventDBHelper.hasBookMark(event.id, EVENT_TYPE_MALL)

/** For the page of an event, whose own record may be older than its bookmark. */
export function useEventBookmark(event: Bookmarkable): [isBookmarked: boolean, toggle: () => void] {
  const [isBookmarked, lookUp] = useTileBookmark(hasBookmark, event)
  return [isBookmarked, () => void answered(toggleEventBookmark(event)).then(lookUp)]
}
