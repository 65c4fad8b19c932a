import { addRequestCases } from '@/core/requestCases'
import { type Builder, done, initialState } from './diningState'
import * as record from './recordActions'

export function addRecordCases(builder: Builder) {
  const ofRecords = ['myRecords', 'ticketDetails', 'bookingDetails'] as const
  addRequestCases(builder, record.myRecords, ofRecords, initialState, {
    keeps: 'whileLoading',
    keepsError: 'whileLoading',
  })
  builder
    .addCase(record.pickupList.request, (state, { payload: { selectedMall } }) => ({
      ...state,
      pickupDatas: { ...state.pickupDatas, [selectedMall]: null },
      isLoading: true,
      error: null,
    }))
    .addCase(record.pickupList.loaded, (state, { payload: { pickupData } }) => ({
      ...state,
      ...done,
      pickupDatas: { ...state.pickupDatas, [pickupData.mallId]: pickupData.restaurants },
    }))
    .addCase(record.pickupList.failed, (state, { payload }) => ({
      ...state,
      pickupDatas: { ...state.pickupDatas, [payload.mallId]: null },
      isLoading: false,
      error: payload,
    }))
  addRequestCases(builder, record.pickupOrders, ['myPickupData'], initialState)
  addRequestCases(builder, record.pickupOrder, ['pickupDetailData'], initialState)
  builder
    .addCase(record.pickupOrderStatus.request, state => ({
      ...state,
      ...done,
      realTimeOrderStatus: null,
    }))
    .addCase(record.pickupOrderStatus.loaded, (state, { payload }) => ({
      ...state,
      ...payload,
      ...done,
    }))
}
