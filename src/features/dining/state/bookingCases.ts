import { BookingStatus } from '../texts/bookingStatus'
import * as booking from './bookingActions'
import { addReminders, addRequest, asItIs, type Builder, done } from './requestCases'

export function addBookingCases(builder: Builder) {
  addRequest(
    builder,
    booking.bookingDetail,
    ['bookTableDetailData'],
    bookTableDetailData => ({ bookTableDetailData }),
    { keepsError: true },
  )
  addRequest(builder, booking.bookingCheck, ['hasDuplicatedBooking'], asItIs)
  addRequest(builder, booking.bookingTimes, ['bookingRevTime'], bookingRevTime => ({
    bookingRevTime,
  }))
  addRequest(builder, booking.bookingSubmission, ['bookingSubmitResult'], bookingSubmitResult => ({
    bookingSubmitResult,
  }))
  addRequest(builder, booking.bookingCancel, ['cancelBookingResult'], (payload, state) => {
    const key = `${payload.mallId}_${payload.revId}`
    const cancelled = { ...state.bookingDetails[key], status: BookingStatus.cancelled }
    return {
      cancelBookingResult: payload,
      bookingDetails: { ...state.bookingDetails, [key]: cancelled },
    }
  })
  addReminders(builder, booking.bookingReminders, booking.setBookingReminders)
  builder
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
