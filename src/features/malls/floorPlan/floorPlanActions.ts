import { createAction } from '@reduxjs/toolkit'
import type { FloorEntry } from '@/features/malls/records/floorPlanDBHelper'

/** The floors of one mall, by its id. */
export const floorPlan = {
  request: createAction<number>('FETCH_FLOORPLAN'),
  loaded: createAction<FloorEntry[]>('FETCH_FLOORPLAN_SUCCESS'),
  failed: createAction<unknown>('FETCH_FLOORPLAN_ERROR'),
}

export const fetchFloorPlan = floorPlan.request
