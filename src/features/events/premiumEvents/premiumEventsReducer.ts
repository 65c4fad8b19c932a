import { createReducer } from '@reduxjs/toolkit'
import { addRequestCases } from '@/core/requestCases'
import type { ResponseEnvelope } from '@/core/requests/request'
import { emptiedAtLogout } from '@/core/session/memberSlice'
import {
  actionCreators,
  enrolment,
  premiumEventBookmark,
  premiumEventList,
  premiumEventSorting,
} from '@/features/events/eventActions'
import { ORDER_LATEST } from '@/features/events/eventOrders'
import type { PremiumEvent } from '@/features/events/records/eventRecords'

type EnrolmentState = { isLoading: boolean; result: ResponseEnvelope | null; error: unknown }

type PremiumEventsState = {
  isLoading: boolean
  /** The stored events; `orderPremiumEvents` sorts them by the next two fields. */
  events: PremiumEvent[]
  sortIndex: number
  /** For the order by distance, the nearest first. */
  mallsOrderedByLocation: { mallId: number }[]
  /** Write-only. The current enrolment, or the last one. */
  enrollment: EnrolmentState
  error: unknown
}

declare module '@/core/state' {
  interface AppState {
    premiumEvents: PremiumEventsState
  }
}

const noEnrolment: EnrolmentState = { isLoading: false, result: null, error: null }
const initialState: PremiumEventsState = {
  isLoading: false,
  events: [],
  sortIndex: ORDER_LATEST,
  mallsOrderedByLocation: [],
  enrollment: noEnrolment,
  error: null,
}

const enrolmentReducer = emptiedAtLogout(
  createReducer(noEnrolment, builder => {
    addRequestCases(builder, enrolment, 'result', noEnrolment)
    builder.addCase(actionCreators.clearEnrollment, () => noEnrolment)
  }),
)

export const premiumEventsReducer = createReducer(initialState, builder => {
  addRequestCases(builder, premiumEventList, 'events', initialState)
  builder
    .addCase(premiumEventSorting.loaded, (state, { payload }) => {
      state.sortIndex = payload.sortIndex ?? ORDER_LATEST
      state.mallsOrderedByLocation = payload.mallsOrderedByLocation ?? state.mallsOrderedByLocation
    })
    .addCase(premiumEventBookmark.loaded, ({ events }, { payload: { eventId, isbookmark } }) => {
      const event = events.find(listed => listed.eventId === eventId)
      if (event) event.isbookmark = isbookmark
    })
    .addMatcher(
      () => true,
      (state, action) => {
        state.enrollment = enrolmentReducer(state.enrollment, action)
      },
    )
})
