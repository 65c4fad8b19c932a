import { createAction } from '@reduxjs/toolkit'
import type { MemberProfile } from '@/core/member/memberReplies'
import type { ResponseEnvelope } from '@/core/requests/request'
import { changePasswordCreators } from '@/features/account/password/changePasswordActions'
import type { SentRegion } from '@/features/account/region/regionTree'

export type ProfileEdit = SentRegion & {
  token: string
  title: MemberProfile['title']
  email: string
  defaultLanguage: MemberProfile['defaultLanguage']
  /** Waits for the member's password instead of being sent. */
  shouldConfirmPassword: boolean
}

/** The data of a first login. Some members are not asked for `title` and the fields after it. */
export type NameEdit = SentRegion & {
  token: string
  firstNameLang1: string
  firstNameLang2: string
  lastNameLang1: string
  lastNameLang2: string
  title?: number
  age?: number
  birthMonth?: number
  email?: string
}

/** The reply to a save, which needs no password any more. */
export type SavedEdit = ResponseEnvelope & {
  shouldConfirmPassword: false
  /** What the service has confirmed. */
  saved: Partial<MemberProfile>
}

export const profileEdit = {
  request: createAction<ProfileEdit>('EDIT_USER_PROFILE_REQUEST'),
  loaded: createAction<SavedEdit>('EDIT_USER_PROFILE_REQUEST_SUCCESS'),
  failed: createAction<unknown>('EDIT_USER_PROFILE_REQUEST_ERROR'),
  confirmPassword: createAction<ProfileEdit>('EDIT_USER_PROFILE_CONFIRM_PASSWORD'),
}

export const nameEdit = {
  request: createAction<NameEdit>('EDIT_USER_PROFILE_NAME_REQUEST'),
  loaded: createAction<SavedEdit>('EDIT_USER_PROFILE_NAME_REQUEST_SUCCESS'),
  failed: createAction<unknown>('EDIT_USER_PROFILE_NAME_REQUEST_ERROR'),
}

/** Removes the last save, so that it does not count as the result of the next one. */
export const editReset = {
  request: createAction('EDIT_USER_PROFILE_INIT_FLAGS'),
  loaded: createAction<null>('EDIT_USER_PROFILE_INIT_FLAGS_SUCCESS'),
}

export const actionCreators = {
  editUserProfileInitForm: editReset.request,
  editUserProfile: profileEdit.request,
  editUserProfileName: nameEdit.request,
  ...changePasswordCreators,
}
