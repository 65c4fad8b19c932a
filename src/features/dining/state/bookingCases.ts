import { addRequestCases } from '@/core/requestCases'
import { BookingStatus } from '../texts/bookingStatus'
import * as booking from './bookingActions'
import { type Builder, done, initialState } from './diningState'
import { addReminders } from './reminderCases'

export function addBookingCases(builder: Builder) {
  // The form repeats this request, and keeping the error avoids that the same one counts as new.
  addRequestCases(builder, booking.bookingDetail, 'bookTableDetailData', initialState, {
    keepsError: 'whileLoading',
  })
  addRequestCases(builder, booking.bookingCheck, ['hasDuplicatedBooking'], initialState)
  addRequestCases(builder, booking.bookingTimes, 'bookingRevTime', initialState)
  addRequestCases(builder, booking.bookingSubmission, 'bookingSubmitResult', initialState)
  addReminders(builder, booking.bookingReminders, booking.setBookingReminders)
  builder
    .addCase(booking.bookingCancel.request, state => ({
      ...state,
      isLoading: true,
      cancelBookingResult: null,
      error: null,
    }))
    .addCase(booking.bookingCancel.loaded, (state, { payload }) => {
      const key = `${payload.mallId}_${payload.revId}`
      const cancelled = { ...state.bookingDetails[key], status: BookingStatus.cancelled }
      return {
        ...state,
        ...done,
        cancelBookingResult: payload,
        bookingDetails: { ...state.bookingDetails, [key]: cancelled },
      }
    })
    .addCase(booking.bookingCancel.failed, (state, { payload }) => ({
      ...state,
      isLoading: false,
      cancelBookingResult: null,
      error: payload,
    }))
    .addCase(booking.clearBookingSubmission, state => ({ ...state, bookingSubmitResult: null }))
    .addCase(booking.clearBookingCancel, state => ({
      ...state,
      ...done,
      cancelBookingResult: null,
    }))
    .addCase(booking.liveBooking.request, state => ({
      ...state,
      isLoading: true,
      bookingDetail: null,
      error: null,
    }))
    .addCase(booking.liveBooking.loaded, (state, { payload }) => ({
      ...state,
      ...payload,
      ...done,
    }))
    .addCase(booking.liveBooking.failed, (state, { payload }) => ({
      ...state,
      isLoading: false,
      bookingDetail: null,
      error: payload.error,
    }))
}
