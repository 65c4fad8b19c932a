import type { bookingReminders, setBookingReminders } from './bookingActions'
import type { Builder } from './diningState'
import type { queueReminders, setQueueReminders } from './queueActions'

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
