import * as record from './recordActions'
import { addRequest, asItIs, type Builder, done, initially } from './requestCases'

export function addRecordCases(builder: Builder) {
  const ofRecords = ['myRecords', 'ticketDetails', 'bookingDetails'] as const
  builder
    .addCase(record.myRecords.request, state => ({ ...state, isLoading: true }))
    .addCase(record.myRecords.loaded, (state, { payload }) => ({ ...state, ...payload, ...done }))
    .addCase(record.myRecords.failed, (state, { payload }) => ({
      ...state,
      ...initially(ofRecords),
      isLoading: false,
      error: payload,
    }))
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
  addRequest(builder, record.pickupOrders, ['myPickupData'], asItIs)
  addRequest(builder, record.pickupOrder, ['pickupDetailData'], asItIs)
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
