import { createReducer, type Reducer, type UnknownAction } from '@reduxjs/toolkit'
import { clearLoginData, isLate } from '@/core/session/memberSlice'
import { addBookingCases } from './bookingCases'
import { type DiningState, initially, initialState } from './diningState'
import { addListCases } from './listCases'
import { reduceListLoads } from './listLoads'
import { addQueueCases } from './queueCases'
import { pickupOrder, pickupOrders, pickupOrderStatus } from './recordActions'
import { addRecordCases } from './recordCases'

const ofMember = ['myPickupData', 'pickupDetailData', 'realTimeOrderStatus'] as const
const memberAnswers = [pickupOrders, pickupOrder, pickupOrderStatus]

const reduce = createReducer(initialState, builder => {
  addListCases(builder)
  addQueueCases(builder)
  addBookingCases(builder)
  addRecordCases(builder)
  // Tickets and bookings belong to the phone and are kept after a logout.
  builder.addCase(clearLoginData, state => ({ ...state, ...initially(ofMember) }))
})

const reduceAll = (state: DiningState | undefined, action: UnknownAction): DiningState => {
  const next = reduce(state, action)
  const listLoads = reduceListLoads(next.listLoads, action)
  return listLoads === next.listLoads ? next : { ...next, listLoads }
}

/** Late answers with the data of a former member are ignored. */
const isOfFormerMember = (action: UnknownAction) =>
  isLate(action) && memberAnswers.some(({ loaded }) => loaded.match(action))

export const diningReducer: Reducer<DiningState> = (state, action) =>
  state && isOfFormerMember(action) ? { ...state, isLoading: false } : reduceAll(state, action)
