import { createReducer } from '@reduxjs/toolkit'
import type { OrderedBonusPointsData } from '@/features/parking/rules/parkingGifts'
import type { ParkingRedeemStatus } from '@/features/parking/rules/redeemStatus'
import {
  bonusPointRedemption,
  bonusPointsData,
  bonusPointsRedemptionActions,
} from './bonusPointsRedemptionActions'

type BonusPointsRedemptionState = OrderedBonusPointsData & {
  isLoading: boolean
  error: unknown
  isRedeeming: boolean
  /** Write-only. */
  status: ParkingRedeemStatus | null
  /** Write-only. The end of the free parking, in the car park's own format. */
  freeHrTill: string
}

declare module '@/core/state' {
  interface AppState {
    BonusPointsRedemption: BonusPointsRedemptionState
  }
}

const initialState: BonusPointsRedemptionState = {
  bonusPointsDataList: [],
  min: 0,
  max: 0,
  giftId: null,
  countedHours: 0,
  neededPoints: 0,
  isLoading: false,
  error: null,
  isRedeeming: false,
  status: null,
  freeHrTill: '',
}

export const bonusPointsRedemptionReducer = createReducer(initialState, builder => {
  builder
    .addCase(bonusPointsData.request, () => ({ ...initialState, isLoading: true }))
    .addCase(bonusPointsData.failed, (state, { payload }) => {
      Object.assign(state, { isLoading: false, error: payload })
    })
    .addCase(bonusPointRedemption.request, state => {
      Object.assign(state, { isRedeeming: true, status: null, freeHrTill: '' })
    })
    .addCase(bonusPointRedemption.finished, (state, { payload }) => {
      Object.assign(state, payload, { isRedeeming: false })
    })
    .addCase(bonusPointsData.loaded, (state, { payload }) => {
      Object.assign(state, payload, { isLoading: false })
    })
    .addCase(bonusPointsRedemptionActions.updateHoursCounter, (state, { payload }) => {
      Object.assign(state, payload)
    })
})
