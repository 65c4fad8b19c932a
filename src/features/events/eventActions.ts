import { createAction } from '@reduxjs/toolkit'

/** Forgets the events that a member has joined. */
export const myEventsClearing = {
  request: createAction('EVENT_MY_EVENT_CLEAR', () => ({ payload: {} })),
  loaded: createAction('EVENT_MY_EVENT_CLEAR_SUCCESS'),
  failed: createAction<unknown>('EVENT_MY_EVENT_CLEAR_ERROR'),
}

export const actionCreators = { clearMyEvents: myEventsClearing.request }
