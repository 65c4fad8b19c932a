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
  /** The malls' events, then the programme's. */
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
  // The list keeps its position for the return from an event.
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
