import { createAction } from '@reduxjs/toolkit'
import type { CarParkVacancy } from './parkingVacanciesReducer'

/** The free bays of the malls' car parks. */
export const parkingVacancies = {
  request: createAction<readonly number[]>('PARKING_REQUEST'),
  loaded: createAction<CarParkVacancy[]>('PARKING_REQUEST_SUCCESS'),
  failed: createAction<unknown>('PARKING_REQUEST_ERROR'),
}

export const parkingVacanciesActions = { fetchParking: parkingVacancies.request }
