import { createAction } from '@reduxjs/toolkit'
import type { MemberId } from '@/core/member/memberReplies'

export const vehicleRemoval = {
  request: createAction<{ memberId: MemberId; lpn: string }>('REMOVE_VEHICLE_REQUEST'),
  loaded: createAction('REMOVE_VEHICLE_SUCCESS'),
  failed: createAction<unknown>('REMOVE_VEHICLE_FAILED'),
}

export const vehicleDetailActions = { requestRemoveVehicle: vehicleRemoval.request }
