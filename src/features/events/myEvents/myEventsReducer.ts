import { createReducer } from '@reduxjs/toolkit'
import { addRequestCases } from '@/core/requestCases'
import {
  actionCreators,
  myEventList,
  myEventsClearing,
  myEventSorting,
  participation,
} from '@/features/events/eventActions'
import type { EventHistory } from '@/features/events/records/eventRecords'
import type { Participation } from '@/features/events/records/eventService'

type ParticipationState = { isLoading: boolean; content: Participation | null; error: unknown }

type MyEventsState = {
  isLoading: boolean
  /** The member's stored enrolments; `orderMyEvents` sorts them. */
  eventHistoryRecords: EventHistory[]
  /** 0 to sort by the latest enrolment, 1 by the date of the event. */
  sortIndex: number
  /** Write-only. The current check-in, or the last one. */
  participation: ParticipationState
  error: unknown
}

declare module '@/core/state' {
  interface AppState {
    myEvents: MyEventsState
  }
}

const noParticipation: ParticipationState = { isLoading: false, content: null, error: null }
const initialState: MyEventsState = {
  isLoading: false,
  eventHistoryRecords: [],
  sortIndex: 0,
  participation: noParticipation,
  error: null,
}

const participationReducer = createReducer(noParticipation, builder => {
  addRequestCases(builder, participation, 'content', noParticipation)
  builder.addCase(actionCreators.clearParticipation, () => noParticipation)
})

export const myEventsReducer = createReducer(initialState, builder => {
  addRequestCases(builder, myEventList, 'eventHistoryRecords', initialState, {
    keeps: 'always',
  })
  builder
    .addCase(myEventSorting, (state, { payload: { sortIndex = 0 } }) => {
      state.sortIndex = sortIndex
    })
    .addCase(myEventsClearing.loaded, state => ({ ...state, eventHistoryRecords: [], error: null }))
    .addCase(myEventsClearing.failed, (state, { payload }) => ({ ...state, error: payload }))
    .addMatcher(
      () => true,
      (state, action) => {
        state.participation = participationReducer(state.participation, action)
      },
    )
})
