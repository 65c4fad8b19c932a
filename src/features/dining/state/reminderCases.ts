import type { bookingReminders, setBookingReminders } from './bookingActions'
import type { Builder } from './diningState'
import type { queueReminders, setQueueReminders } from './queueActions'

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
