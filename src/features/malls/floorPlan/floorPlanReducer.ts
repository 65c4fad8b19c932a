import { createReducer } from '@reduxjs/toolkit'
import { addRequestCases } from '@/core/requestCases'
import type { FloorEntry } from '@/features/malls/records/floorPlanDBHelper'
import { floorPlan } from './floorPlanActions'

type FloorPlanState = {
  /** The floors of the mall that was requested last. */
  floorPlans: FloorEntry[]
  /** Write-only. */
  isLoading: boolean
  error: unknown
}

declare module '@/core/state' {
  interface AppState {
    floorPlan: FloorPlanState
  }
}

const initialState: FloorPlanState = { floorPlans: [], isLoading: false, error: null }

export const floorPlanReducer = createReducer(initialState, builder => {
  addRequestCases(builder, floorPlan, 'floorPlans', initialState)
})
