import { createReducer } from '@reduxjs/toolkit'
import type { MemberProfileState } from '@/core/session/sessionState'
import { actionCreators, memberProfileAnswers } from './memberProfileActions'

const initialState: MemberProfileState = { memberProfile: null, isLoading: false, error: null }

export const memberProfileReducer = createReducer(initialState, builder => {
  builder
    .addCase(actionCreators.getMemberProfile, () => ({ ...initialState, isLoading: true }))
    .addCase(memberProfileAnswers.profileLoaded, (_state, { payload }) => ({
      ...initialState,
      memberProfile: payload,
    }))
    .addCase(memberProfileAnswers.profileFailed, (_state, { payload }) => ({
      ...initialState,
      error: payload,
    }))
    .addCase(actionCreators.clearMemberProfile, () => initialState)
})
