import { createReducer } from '@reduxjs/toolkit'
import type { DiningRecord } from '../records/diningReservationHelper'
import { myRecords, pickupOrderStatus } from './diningActions'

/** What the restaurant partner says about a queue ticket. */
export type QueueStatus = {
  /** The number now being called; "---" while there is none. */
  currentQueue: string
}

/** What the restaurant partner says about a table booking. */
export type BookingStatus = {
  /** 1 once the restaurant has confirmed it. */
  status: number
}

export type PickupOrderStatus = {
  mallId: string
  shopId: string
  /** "P" while the kitchen is at work; anything else is ready. */
  orderStatus: string
}

export type MyRecords = {
  /** Of the last twelve hours and to come, as the phone keeps them. */
  myRecords: DiningRecord[]
  /** By the mall's id and the ticket's `qId`, joined by "_". One whose status is unknown has none. */
  ticketDetails: Record<string, QueueStatus | undefined>
  /** By the mall's id and the booking's `revId`. */
  bookingDetails: Record<string, BookingStatus | undefined>
}

type DiningState = MyRecords & {
  isLoading: boolean
  error: unknown
  /** Null while it is asked for. */
  realTimeOrderStatus: PickupOrderStatus[] | null
}

declare module '@/core/state' {
  interface AppState {
    dining: DiningState
  }
}

const noRecords: MyRecords = { myRecords: [], ticketDetails: {}, bookingDetails: {} }

const initialState: DiningState = {
  ...noRecords,
  isLoading: true,
  error: null,
  realTimeOrderStatus: null,
}

export const diningReducer = createReducer(initialState, builder => {
  builder
    .addCase(myRecords.request, state => ({ ...state, isLoading: true }))
    .addCase(myRecords.loaded, (state, { payload }) => ({
      ...state,
      ...payload,
      isLoading: false,
      error: null,
    }))
    .addCase(myRecords.failed, (state, { payload }) => ({
      ...state,
      ...noRecords,
      isLoading: false,
      error: payload,
    }))
    .addCase(pickupOrderStatus.request, state => ({
      ...state,
      realTimeOrderStatus: null,
      isLoading: false,
      error: null,
    }))
    .addCase(pickupOrderStatus.loaded, (state, { payload }) => ({
      ...state,
      ...payload,
      isLoading: false,
      error: null,
    }))
    .addCase(pickupOrderStatus.failed, (state, { payload }) => ({
      ...state,
      isLoading: false,
      error: payload,
    }))
})
