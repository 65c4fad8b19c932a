import { createAction } from '@reduxjs/toolkit'

/** What screens ask for. */
export const actionCreators = {
  /** Forgets the events that a member has joined. */
  clearMyEvents: createAction('EVENT_MY_EVENT_CLEAR', () => ({ payload: {} })),
}

/** What the workers answer. */
export const eventAnswers = {
  myEventsCleared: createAction('EVENT_MY_EVENT_CLEAR_SUCCESS'),
  myEventsNotCleared: createAction<unknown>('EVENT_MY_EVENT_CLEAR_ERROR'),
}
