/*
 * Builds the reducers for the home page's lists from one factory, so that they all treat a request
 * alike. The factory passes the name of the content field and its empty value to the shared
 * request cases, then adds a matcher that keeps the failure flag. The types of the slices are
 * derived from the finished map and merged into the app's state, so a new entry in the map shows
 * up there as well.
 */
import { createReducer, isAnyOf, type Reducer } from '@reduxjs/toolkit'
import { addRequestCases, type Family } from '@/core/requestCases'
import {
  campaignBubbles,
  homeCampaign,
  homeEvents,
  homeOffers,
  homeShops,
  whatsOn,
} from '@/features/home/homeActions'

type Loading = {
  isLoading: boolean
  /** Whether the last request has failed. */
  hasFailed: boolean
  /** Write-only. The last error, even after later successes. */
  error: unknown
}

/** For a slice that is empty while a request is running. */
function createFeedReducer<Field extends string, Content>(
  family: Family<Content>,
  field: Field,
  empty: Content,
) {
  const idle: Loading = { isLoading: false, hasFailed: false, error: null }
  // The computed key is only known as a string here, hence the loose record and the casts of the
  // field and of the finished reducer.
  const initialState: Loading & Record<string, unknown> = { ...idle, [field]: empty }
  const reducer = createReducer(initialState, builder => {
    addRequestCases(builder, family, field as string, initialState, {
      keeps: 'whenFailed',
      keepsError: 'always',
    })
    // Redux Toolkit runs matchers after the case for the same action, and its builder takes no
    // case once a matcher was added, so this stays last. A request clears the flag and a failure
    // sets it.
    builder.addMatcher(isAnyOf(family.request, family.failed), (state, action) => {
      state.hasFailed = family.failed.match(action)
    })
  })
  return reducer as Reducer<Loading & Record<Field, Content>>
}

export const homeFeedReducers = {
  campaignBubble: createFeedReducer(campaignBubbles, 'item', null),
  homeCampaigns: createFeedReducer(homeCampaign, 'campaignItems', []),
  homeEvents: createFeedReducer(homeEvents, 'events', []),
  homeOffers: createFeedReducer(homeOffers, 'offers', []),
  homeShops: createFeedReducer(homeShops, 'shops', []),
  homeWhatsOn: createFeedReducer(whatsOn, 'homeWhatsOnItems', []),
}

type FeedSlices = {
  [Slice in keyof typeof homeFeedReducers]: ReturnType<(typeof homeFeedReducers)[Slice]>
}

declare module '@/core/state' {
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type -- its slices are named above
  interface AppState extends FeedSlices {}
}
