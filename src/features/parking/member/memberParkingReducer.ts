import { createReducer, isAnyOf } from '@reduxjs/toolkit'
import type { ParkedCar } from '@/core/database/parkingInfo'
import type { LangText } from '@/core/database/records'
import {
  autopaySetting,
  autopayStatus,
  memberParkingActions,
  parkedCarList,
} from './memberParkingActions'

/** A plate that the member has registered. */
export type CarPlate = {
  lpn: string
  /** The car parks know the car. */
  validationSts?: boolean
}

/** A parked car as the car parks report it. */
export type CarInMall = Pick<
  ParkedCar,
  | 'lpn'
  | 'mallId'
  | 'carParkId'
  | 'driveInTime'
  | 'parkingTime'
  | 'outstandingAmt'
  | 'validationStatus'
>

export type CarLists = {
  /** Null until they have come. */
  lpnList: CarPlate[] | null
  parkedCarList: CarInMall[]
}

/** A parking fee that could not be collected. */
export type OutstandingRecord = {
  receiptNo: string
  lpn: string
  mallName?: LangText | null
  carParkId: number | string
  mallId: number
  driveOutTime: string
  cardType?: number
  cardNo?: string
  validationStatus?: boolean
}

type Flag = number | string

export type AutopayReply = {
  result: number
  memId: string
  FA: Flag
  FC: Flag
  FM: Flag
  PS: Flag
  /** What the member owes, in dollars. */
  outstandingAmt: number
  outstandingRecords: OutstandingRecord[]
}

type CarPlateList = CarLists & { isLoading: boolean; error: unknown }
type AutopayStatus = AutopayReply & { isLoading: boolean; error: unknown }

type MemberParkingState = {
  carPlateList: CarPlateList
  autopayStatus: AutopayStatus
  /** The minutes that a paid car may still stay. */
  gracePeriod: number
}

declare module '@/core/state' {
  interface AppState {
    memberParking: MemberParkingState
  }
}

const initialState: MemberParkingState = {
  carPlateList: { lpnList: null, parkedCarList: [], isLoading: false, error: null },
  autopayStatus: {
    isLoading: false,
    result: -1,
    memId: '',
    FA: -1,
    FC: -1,
    FM: -1,
    PS: -1,
    outstandingAmt: 0,
    outstandingRecords: [],
    error: null,
  },
  gracePeriod: 0,
}

export const memberParkingReducer = createReducer(initialState, builder => {
  builder
    .addCase(parkedCarList.request, state => {
      state.carPlateList = { ...initialState.carPlateList, lpnList: [], isLoading: true }
    })
    .addCase(parkedCarList.loaded, (state, { payload }) => {
      Object.assign(state.carPlateList, payload, { isLoading: false })
    })
    .addCase(parkedCarList.failed, (state, { payload }) => {
      Object.assign(state.carPlateList, { isLoading: false, error: payload })
    })
    .addCase(memberParkingActions.refreshCarInfoAfterPayment, state => {
      state.carPlateList.isLoading = true
    })
    .addCase(memberParkingActions.updateGracePeriod, (state, { payload }) => {
      state.gracePeriod = payload
    })
    .addCase(autopayStatus.request, state => {
      state.autopayStatus = { ...initialState.autopayStatus, isLoading: true }
    })
    .addCase(autopayStatus.loaded, (state, { payload }) => {
      Object.assign(state.autopayStatus, payload.data, { isLoading: false })
    })
    .addCase(autopaySetting.request, state => {
      state.autopayStatus.isLoading = true
    })
    .addCase(autopaySetting.loaded, (state, { payload }) => {
      Object.assign(state.autopayStatus, { isLoading: false, FA: payload.data.FA })
    })
    .addMatcher(isAnyOf(autopayStatus.failed, autopaySetting.failed), (state, { payload }) => {
      const { data } = (payload ?? {}) as { data?: unknown }
      Object.assign(state.autopayStatus, { isLoading: false, error: data })
    })
})
