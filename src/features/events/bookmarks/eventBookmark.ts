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
import { PointCashRewardService } from '@/features/rewards/catalogue/pointCashRewardService'
import { rewardsActions } from '@/features/rewards/catalogue/rewardsActions'
import { useTileBookmark } from '@/ui/display/useTileBookmark'

type Bookmarkable = MallEvent | PremiumEvent

/** Turns the bookmark of an event over. */
export function toggleEventBookmark(event: Bookmarkable): UnknownAction {
  if (!('eventId' in event)) return store.dispatch(actionCreators.toggleMallEventBookmark(event))
  // The rewards catalogue lists it, too, and keeps bookmarks of its own: one that was set there stays
  // where the event gets its own only now.
  if (
    PointCashRewardService.checkPointCashRewardIsBookmarked(event.eventId) === hasBookmark(event)
  ) {
    store.dispatch(rewardsActions.toggleBookmark(event))
  }
  return store.dispatch(actionCreators.togglePremiumEventBookmark(event))
}

const hasBookmark = (event: Bookmarkable) =>
  'eventId' in event
    ? eventDBHelper.hasBookMark(event.eventId, EVENT_TYPE_PREMIUM)
    : eventDBHelper.hasBookMark(event.id, EVENT_TYPE_MALL)

/** For the page of an event, whose own record may be older than its bookmark. */
export function useEventBookmark(event: Bookmarkable): [isBookmarked: boolean, toggle: () => void] {
  const [isBookmarked, lookUp] = useTileBookmark(hasBookmark, event)
  return [isBookmarked, () => void answered(toggleEventBookmark(event)).then(lookUp)]
}
