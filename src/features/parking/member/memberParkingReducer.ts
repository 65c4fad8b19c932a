import { createReducer, isAnyOf } from '@reduxjs/toolkit'
import { type CarPlace, isCarAt, settled } from '@/features/parking/car/carPlace'
import type { ParkedCar } from '@/features/parking/rules/parkingInfo'
import type { AutopayReply } from '@/features/parking/service/autopayService'
import type { CarPlate } from '@/features/parking/service/memberCarParks'
import { UNKNOWN_SETTING } from './autopayLockLevel'
import {
  autopayClearBadDebt,
  autopaySetting,
  autopayStatus,
  autopayUpdate,
  memberParkingActions,
  parkedCarList,
} from './memberParkingActions'

export type CarLists = {
  /** Null until they are loaded. */
  lpnList: CarPlate[] | null
  parkedCarList: ParkedCar[]
}

type Loading = { isLoading: boolean; error: unknown }

type MemberParkingState = {
  carPlateList: CarLists &
    Loading & {
      /** The plate for which the lists were updated, or that was just registered. */
      lpn: string | null
    }
  /** Plates whose reported fees are older than a payment, order or refusal, and must not be charged. */
  outdatedPlates: string[]
  autopayStatus: Required<AutopayReply> & Loading
  /** Write-only. */
  autopayClearBadDebtStatus: { result: number } & Loading
  /** How many minutes a paid car may still stay; -1 if that time has ended. */
  gracePeriod: number
  /** The car that was paid for, as this time does not apply to others without a fee. */
  paidCar: CarPlace | null
  paidAt: number
}

declare module '@/core/state' {
  interface AppState {
    memberParking: MemberParkingState
  }
}

const initialState: MemberParkingState = {
  carPlateList: {
    lpnList: null,
    parkedCarList: [],
    lpn: null,
    isLoading: false,
    error: null,
  },
  outdatedPlates: [],
  autopayStatus: {
    isLoading: false,
    result: -1,
    memId: '',
    FA: UNKNOWN_SETTING,
    FC: UNKNOWN_SETTING,
    FM: UNKNOWN_SETTING,
    PS: UNKNOWN_SETTING,
    outstandingAmt: 0,
    outstandingRecords: [],
    error: null,
  },
  autopayClearBadDebtStatus: { isLoading: false, result: -1, error: null },
  gracePeriod: 0,
  paidCar: null,
  paidAt: 0,
}

const isWholeNumber = (flag: unknown) => /^-?\d+$/.test(String(flag))

/** The body of a refusal; undefined if there was no answer. */
const toError = (failure: unknown) => ((failure ?? {}) as { data?: unknown }).data

export const memberParkingReducer = createReducer(initialState, builder => {
  builder
    .addCase(parkedCarList.request, state => {
      state.carPlateList = { ...initialState.carPlateList, lpnList: [], isLoading: true }
    })
    .addCase(parkedCarList.loaded, (state, { payload }) => {
      Object.assign(state.carPlateList, payload, { isLoading: false, error: null })
      state.outdatedPlates = []
    })
    .addCase(parkedCarList.failed, (state, { payload }) => {
      Object.assign(state.carPlateList, { isLoading: false, error: payload })
    })
    .addCase(memberParkingActions.resetParkedCarList, state => {
      state.carPlateList = initialState.carPlateList
    })
    .addCase(memberParkingActions.refreshCarInfoAfterPayment, (state, { payload }) => {
      state.carPlateList.isLoading = true
      state.outdatedPlates.push(payload.lpn)
    })
    .addCase(memberParkingActions.updateGracePeriod, (state, { payload, meta }) => {
      Object.assign(state, { gracePeriod: payload, ...meta })
      // The car parks may not be reachable, or not know of the payment yet.
      const car = state.carPlateList.parkedCarList.find(one => isCarAt(one, meta.paidCar))
      if (car) Object.assign(car, settled)
    })
    .addCase(memberParkingActions.resetGracePeriod, state => {
      state.gracePeriod = -1
    })
    .addCase(autopayStatus.request, state => {
      state.autopayStatus = { ...initialState.autopayStatus, isLoading: true }
    })
    .addCase(autopayStatus.loaded, (state, { payload: { data } }) => {
      const { outstandingAmt = 0 } = data
      Object.assign(state.autopayStatus, data, { outstandingAmt, isLoading: false })
    })
    .addCase(autopaySetting.loaded, ({ autopayStatus: status }, { payload: { data } }) => {
      // A refusal does not contain the setting.
      const FA = isWholeNumber(data.FA) ? data.FA : status.FA
      Object.assign(status, { FA, isLoading: false })
    })
    .addCase(autopayUpdate.loaded, state => {
      state.autopayStatus.isLoading = false
    })
    .addCase(autopayClearBadDebt.request, state => {
      state.autopayClearBadDebtStatus = {
        ...initialState.autopayClearBadDebtStatus,
        isLoading: true,
      }
    })
    .addCase(autopayClearBadDebt.loaded, (state, { payload }) => {
      Object.assign(state.autopayClearBadDebtStatus, payload.data, { isLoading: false })
    })
    .addCase(autopayClearBadDebt.failed, (state, { payload }) => {
      Object.assign(state.autopayClearBadDebtStatus, { isLoading: false, error: toError(payload) })
    })
    .addMatcher(isAnyOf(autopaySetting.request, autopayUpdate.request), state => {
      state.autopayStatus.isLoading = true
    })
    .addMatcher(
      isAnyOf(autopayStatus.failed, autopaySetting.failed, autopayUpdate.failed),
      (state, { payload }) => {
        Object.assign(state.autopayStatus, { isLoading: false, error: toError(payload) })
      },
    )
})
