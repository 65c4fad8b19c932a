import { createReducer, isAnyOf } from '@reduxjs/toolkit'
import type { MemberProfile } from '@/core/member/memberReplies'
import { addRequestCases } from '@/core/requestCases'
import type { MemberProfileState } from '@/core/session/sessionState'
import { nameEdit, profileEdit } from './editProfileActions'
import { actionCreators, memberProfile } from './memberProfileActions'

const initialState: MemberProfileState = { memberProfile: null, isLoading: false, error: null }

/** Merges saved changes into the profile, or into the one that is being loaded. */
function withSaved(state: MemberProfileState, saved?: Partial<MemberProfile>): MemberProfileState {
  const { memberProfile: held, savedMeanwhile } = state
  if (!held) return { ...state, savedMeanwhile: { ...savedMeanwhile, ...saved } }
  const content = { ...held.content, ...saved }
  return { ...state, memberProfile: { ...held, content }, savedMeanwhile: undefined }
}

export const memberProfileReducer = createReducer(initialState, builder => {
  addRequestCases(builder, memberProfile, 'memberProfile', initialState)
  builder
    .addCase(memberProfile.refreshed, (state, { payload }) => ({
      ...state,
      memberProfile: payload,
    }))
    .addCase(actionCreators.clearMemberProfile, () => initialState)
    .addMatcher(memberProfile.request.match, state => ({ ...state, savedMeanwhile: undefined }))
    .addMatcher(memberProfile.loaded.match, state => withSaved(state, state.savedMeanwhile))
    .addMatcher(isAnyOf(profileEdit.loaded, nameEdit.loaded), (state, { payload }) =>
      withSaved(state, payload.saved),
    )
})
