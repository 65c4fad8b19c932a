import { createAction } from '@reduxjs/toolkit'
import type { CarPlate } from '@/features/parking/service/memberCarParks'

/** Only the member's registered plates, without parked cars. Takes the member's login. */
export const carPlateList = {
  request: createAction<string>('CAR_PLATE_LIST_REQUEST'),
  loaded: createAction<CarPlate[]>('CAR_PLATE_LIST_SUCCESS'),
  failed: createAction<unknown>('CAR_PLATE_LIST_FAILED'),
}

export const carPlateListActions = { requestCarPlateList: carPlateList.request }
