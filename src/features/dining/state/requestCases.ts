import type { ActionReducerMapBuilder, PayloadAction, UnknownAction } from '@reduxjs/toolkit'
import type { Creator } from '@/core/workers'
import type { bookingReminders, setBookingReminders } from './bookingActions'
import { type DiningState, initialState } from './diningState'
import type { queueReminders, setQueueReminders } from './queueActions'

export type Builder = ActionReducerMapBuilder<DiningState>
export type Family<Payload> = {
  request: { type: string }
  loaded: Creator<UnknownAction & { payload: Payload }>
  failed: Creator<UnknownAction & { payload: unknown }>
}

export const done = { isLoading: false, error: null }

export const initially = (fields: readonly (keyof DiningState)[]): Partial<DiningState> =>
  Object.fromEntries(fields.map(field => [field, initialState[field]]))

/**
 * The cases of a request that empties these fields, as its failure does. The last error goes with it,
 * unless a list or form asks again and again: the same failure is then no new one.
 */
export function addRequest<Payload>(
  builder: Builder,
  { request, loaded, failed }: Family<Payload>,
  fields: readonly (keyof DiningState)[],
  read: (payload: Payload, state: DiningState) => Partial<DiningState>,
  { keepsError = false } = {},
) {
  const emptied = initially(fields)
  const start = { ...emptied, ...(!keepsError && { error: null }), isLoading: true }
  builder
    .addCase(request.type, state => ({ ...state, ...start }))
    .addCase(loaded.type, (state, { payload }: PayloadAction<Payload>) => ({
      ...state,
      ...read(payload, state),
      ...done,
    }))
    .addCase(failed.type, (state, { payload }: PayloadAction<unknown>) => ({
      ...state,
      ...emptied,
      isLoading: false,
      error: payload,
    }))
}

/** The payload names the fields that it fills. */
export const asItIs = <Payload extends Partial<DiningState>>(
  payload: Payload,
): Partial<DiningState> => payload

/** The switch for reminders, which queues and bookings share. */
export function addReminders(
  builder: Builder,
  { request, loaded, failed }: typeof queueReminders | typeof bookingReminders,
  set: typeof setQueueReminders | typeof setBookingReminders,
) {
  builder
    .addCase(request.type, state => ({ ...state, isLoading: true }))
    .addCase(loaded, (state, { payload }) => ({ ...state, ...payload, isLoading: false }))
    .addCase(failed.type, state => ({ ...state, isLoading: false }))
    .addCase(set, (state, { payload }) => ({ ...state, ...payload }))
}
