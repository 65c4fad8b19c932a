import { createReducer } from '@reduxjs/toolkit'
import { addRequestCases } from '@/core/requestCases'
import {
  eventBookmarkList,
  mallEventBookmark,
  premiumEventBookmark,
} from '@/features/events/eventActions'
import type { MallEvent, PremiumEvent } from '@/features/events/records/eventRecords'

type EventBookmarksState = {
  isLoading: boolean
  /** Those of the malls, then those of the programme. */
  events: (MallEvent | PremiumEvent)[]
  error: unknown
}

declare module '@/core/state' {
  interface AppState {
    eventBookmarks: EventBookmarksState
  }
}

const initialState: EventBookmarksState = { isLoading: false, events: [], error: null }

export const eventBookmarksReducer = createReducer(initialState, builder => {
  // Who comes back from an event finds the list where it was.
  addRequestCases(builder, eventBookmarkList, 'events', initialState, { keeps: 'whileLoading' })
  builder
    .addCase(mallEventBookmark.loaded, (state, { payload }) => {
      state.events = state.events.filter(event => 'eventId' in event || event.id !== payload.id)
    })
    .addCase(premiumEventBookmark.loaded, (state, { payload }) => {
      state.events = state.events.filter(
        event => !('eventId' in event) || event.eventId !== payload.eventId,
      )
    })
})
