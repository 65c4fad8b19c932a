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

/** Turns the bookmark of an event over. */
export const toggleEventBookmark = (event: Bookmarkable) =>
  store.dispatch(
    'eventId' in event
      ? actionCreators.togglePremiumEventBookmark(event)
      : actionCreators.toggleMallEventBookmark(event),
  )

/** For the page of an event, whose own record may be older than its bookmark. */
export const useEventBookmark = (event: Bookmarkable) =>
  useRecords(() =>
    'eventId' in event
      ? eventDBHelper.hasBookMark(event.eventId, EVENT_TYPE_PREMIUM)
      : eventDBHelper.hasBookMark(event.id, EVENT_TYPE_MALL),
  )
