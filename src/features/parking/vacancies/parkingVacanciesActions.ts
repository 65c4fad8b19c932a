import { createAction } from '@reduxjs/toolkit'
import type { Patience } from '@/core/requests/request'
import type { CarParkVacancy } from './parkingVacanciesReducer'

export const parkingVacancies = {
  request: createAction('PARKING_REQUEST', (mallIds: readonly number[], patience?: Patience) => ({
    payload: mallIds,
    meta: patience,
  })),
  /** What has been loaded so far. */
  known: createAction<CarParkVacancy[]>('PARKING_REQUEST_PART'),
  loaded: createAction<CarParkVacancy[]>('PARKING_REQUEST_SUCCESS'),
  failed: createAction<unknown>('PARKING_REQUEST_ERROR'),
}

export const parkingVacanciesActions = { fetchParking: parkingVacancies.request }
