import { useRecords } from '@/core/database/useRecords'
import { store } from '@/core/state'
import { actionCreators } from '@/features/events/eventActions'
import {
  EVENT_TYPE_MALL,
  EVENT_TYPE_PREMIUM,
  eventDBHelper,
} from '@/features/events/records/eventDBHelper'
import type { MallEvent, PremiumEvent } from '@/features/events/records/eventRecords'

type Bookmarkable = MallEvent | PremiumEvent

export const toggleEventBookmark = (event: Bookmarkable) =>
  store.dispatch(
    'eventId' in event
      ? actionCreators.togglePremiumEventBookmark(event)
      : actionCreators.toggleMallEventBookmark(event),
  )

/** For an event's page, whose parameters may be older than the last change of the bookmark. */
export const useEventBookmark = (event: Bookmarkable) =>
  useRecords(() =>
    'eventId' in event
      ? eventDBHelper.hasBookMark(event.eventId, EVENT_TYPE_PREMIUM)
      : eventDBHelper.hasBookMark(event.id, EVENT_TYPE_MALL),
  )
