import { createAction } from '@reduxjs/toolkit'
import type { LongLanguageCode } from '@/core/language/languageCodes'
import type { ResponseEnvelope } from '@/core/requests/request'
import type { Place } from '@/platform/location'
import type { EventHistory, MallEvent, PremiumEvent } from './records/eventRecords'
import type { EnrollingData, EventSortType, Participation } from './records/eventService'

/** The position of the chosen order in the list of orders, and the shopper's position. */
export type EventSorting = { sortIndex?: number; currentLocation?: Place | null }

/** A part of the malls' events, in the service's order. */
export const mallEventPage = {
  request: createAction(
    'EVENT_ALL_MALL_REQUEST',
    (
      mallId: number,
      language: LongLanguageCode,
      start: number,
      end: number,
      sortType: EventSortType,
      location: Place | null = null,
    ) => ({ payload: { mallId, language, start, end, sortType, location } }),
  ),
  loaded: createAction<{ totalpages: number; events: MallEvent[] }>(
    'EVENT_ALL_MALL_REQUEST_SUCCESS',
  ),
  failed: createAction<unknown>('EVENT_ALL_MALL_REQUEST_ERROR'),
}

export const mallEventSorting = createAction<EventSorting>(
  'EVENT_MALL_APPLY_FILTERING_AND_SORTING_ALL_MALL',
)

export const mallEventBookmark = {
  request: createAction('EVENT_MALL_TOGGLE_BOOKMARK', (event: MallEvent) => ({
    payload: { event },
  })),
  /** The event with its new bookmark. */
  loaded: createAction<MallEvent>('EVENT_MALL_TOGGLE_BOOKMARK_SUCCESS'),
  failed: createAction<unknown>('EVENT_MALL_TOGGLE_BOOKMARK_ERROR'),
}

export const premiumEventList = {
  request: createAction(
    'EVENT_PREMIUMS_REQUEST',
    (selectedMall: number, vipLanguage: LongLanguageCode) => ({
      payload: { selectedMall, vipLanguage },
    }),
  ),
  loaded: createAction<PremiumEvent[]>('EVENT_PREMIUMS_REQUEST_SUCCESS'),
  failed: createAction<unknown>('EVENT_PREMIUMS_REQUEST_ERROR'),
}

export const premiumEventSorting = {
  request: createAction<EventSorting>('EVENT_PREMIUM_BEGIN_APPLY_FILTERING_AND_SORTING'),
  /** The same choice, with the malls sorted by distance if the order needs them. */
  loaded: createAction<EventSorting & { mallsOrderedByLocation?: { mallId: number }[] }>(
    'EVENT_PREMIUM_APPLY_FILTERING_AND_SORTING',
  ),
}

export const premiumEventBookmark = {
  request: createAction('EVENT_PREMIUM_TOGGLE_BOOKMARK', (event: PremiumEvent) => ({
    payload: { event },
  })),
  /** The event with its new bookmark. */
  loaded: createAction<PremiumEvent>('EVENT_PREMIUM_TOGGLE_BOOKMARK_SUCCESS'),
  failed: createAction<unknown>('EVENT_PREMIUM_TOGGLE_BOOKMARK_ERROR'),
}

export const enrolment = {
  request: createAction(
    'EVENT_PREMIUM_ENROLL',
    (enrollingData: EnrollingData, vipLanguage: LongLanguageCode, loginToken: string) => ({
      payload: { enrollingData, vipLanguage, loginToken },
    }),
  ),
  loaded: createAction<ResponseEnvelope>('EVENT_PREMIUM_ENROLL_SUCCESS'),
  /** The service's refusal, or the error. */
  failed: createAction<unknown>('EVENT_PREMIUM_ENROLL_ERROR'),
}

export const myEventList = {
  request: createAction(
    'EVENT_MY_EVENT_REQUEST',
    (vipLanguage: LongLanguageCode, loginToken: string, isSilent?: boolean) => ({
      payload: { vipLanguage, loginToken, isSilent },
    }),
  ),
  loaded: createAction<EventHistory[]>('EVENT_MY_EVENT_REQUEST_SUCCESS'),
  failed: createAction<unknown>('EVENT_MY_EVENT_REQUEST_ERROR'),
}

export const myEventSorting = createAction<EventSorting>(
  'EVENT_MY_EVENT_APPLY_FILTERING_AND_SORTING',
)

/** For a member who scans the mall's code at an event. */
export const participation = {
  request: createAction(
    'EVENT_MY_EVENT_PARTICIPATE',
    (
      vipLanguage: LongLanguageCode,
      loginToken: string,
      mallQRCode: string,
      eventRedemptionTransactionId: string,
    ) => ({ payload: { vipLanguage, loginToken, mallQRCode, eventRedemptionTransactionId } }),
  ),
  loaded: createAction<Participation>('EVENT_MY_EVENT_PARTICIPATE_SUCCESS'),
  failed: createAction<unknown>('EVENT_MY_EVENT_PARTICIPATE_ERROR'),
}

export const myEventsClearing = {
  request: createAction('EVENT_MY_EVENT_CLEAR', () => ({ payload: {} })),
  loaded: createAction('EVENT_MY_EVENT_CLEAR_SUCCESS'),
  failed: createAction<unknown>('EVENT_MY_EVENT_CLEAR_ERROR'),
}

export const eventBookmarkList = {
  request: createAction('EVENT_BOOKMARK_REQUEST', () => ({ payload: {} })),
  loaded: createAction<(MallEvent | PremiumEvent)[]>('EVENT_BOOKMARK_REQUEST_SUCCESS'),
  failed: createAction<unknown>('EVENT_BOOKMARK_REQUEST_ERROR'),
}

export const actionCreators = {
  fetchAllMallsEvents: mallEventPage.request,
  applyMallsEventSortingAndFilteringAllMall: mallEventSorting,
  toggleMallEventBookmark: mallEventBookmark.request,
  fetchPremiumEvents: premiumEventList.request,
  beginApplyPremiumEventSortingAndFiltering: premiumEventSorting.request,
  togglePremiumEventBookmark: premiumEventBookmark.request,
  enroll: enrolment.request,
  /** Dispatched before an enrolment, to remove the answer to an earlier one. */
  clearEnrollment: createAction('EVENT_PREMIUM_ENROLL_CLEAR', () => ({ payload: null })),
  fetchMyEvents: myEventList.request,
  applyMyEventSortingAndFiltering: myEventSorting,
  participate: participation.request,
  /** Dispatched before a check-in, for the same reason. */
  clearParticipation: createAction('EVENT_MY_EVENT_PARTICIPATE_CLEAR', () => ({ payload: null })),
  clearMyEvents: myEventsClearing.request,
  fetchEventBookmarks: eventBookmarkList.request,
}
