import { createReducer, isAnyOf } from '@reduxjs/toolkit'
import {
  editReset,
  nameEdit,
  profileEdit,
  type ProfileEdit,
  type SavedEdit,
} from './editProfileActions'

type EditProfileState = {
  /** The reply to the last save, or the change that waits for the member's password. */
  editProfile: SavedEdit | ProfileEdit | null
  isLoading: boolean
  /** Write-only. */
  error: unknown
}

declare module '@/core/state' {
  interface AppState {
    editProfileInfo: EditProfileState
  }
}

const initialState: EditProfileState = { editProfile: null, isLoading: false, error: null }

export const editProfileReducer = createReducer(initialState, builder => {
  builder
    .addCase(editReset.loaded, () => initialState)
    .addMatcher(isAnyOf(profileEdit.request, nameEdit.request), state => ({
      ...state,
      isLoading: true,
    }))
    .addMatcher(
      isAnyOf(profileEdit.loaded, nameEdit.loaded, profileEdit.confirmPassword),
      (_state, { payload }) => ({ ...initialState, editProfile: payload }),
    )
    .addMatcher(isAnyOf(profileEdit.failed, nameEdit.failed), (_state, { payload }) => ({
      ...initialState,
      error: payload,
    }))
})
