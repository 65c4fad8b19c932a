import { createReducer, type PayloadAction, type Reducer } from '@reduxjs/toolkit'
import type { Creator } from '@/core/workers'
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
  /** The last failure, however many successes ago. */
  error: unknown
}

type Family<Content> = {
  request: { type: string }
  loaded: Creator<PayloadAction<Content>>
  failed: Creator<PayloadAction<unknown>>
}

/** For a slice that a request empties until its answer has come. */
function createFeedReducer<Field extends string, Content>(
  { request, loaded, failed }: Family<Content>,
  field: Field,
  empty: Content,
) {
  const initialState: Loading = { isLoading: false, hasFailed: false, error: null }
  const reducer = createReducer({ ...initialState, [field]: empty }, builder => {
    const addCase = (type: string, change: (payload: unknown) => object) =>
      builder.addCase(type, (state, { payload }: PayloadAction<unknown>) => ({
        ...state,
        ...change(payload),
      }))
    addCase(request.type, () => ({ [field]: empty, isLoading: true, hasFailed: false }))
    addCase(loaded.type, payload => ({ [field]: payload, isLoading: false }))
    addCase(failed.type, error => ({ isLoading: false, hasFailed: true, error }))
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
