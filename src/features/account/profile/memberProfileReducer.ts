import { createReducer } from '@reduxjs/toolkit'
import { addRequestCases } from '@/core/requestCases'
import type { MemberProfileState } from '@/core/session/sessionState'
import { actionCreators, memberProfile } from './memberProfileActions'

const initialState: MemberProfileState = { memberProfile: null, isLoading: false, error: null }

export const memberProfileReducer = createReducer(initialState, builder => {
  addRequestCases(builder, memberProfile, 'memberProfile', initialState)
  builder
    .addCase(memberProfile.refreshed, (state, { payload }) => ({
      ...state,
      memberProfile: payload,
    }))
    .addCase(actionCreators.clearMemberProfile, () => initialState)
})
