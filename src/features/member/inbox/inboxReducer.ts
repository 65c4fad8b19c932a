import { createReducer } from '@reduxjs/toolkit'
import { memberRegistration, pushLogout, unreadCounts } from './inboxActions'

type InboxState = {
  generalUnreadCount: number
  vipUnreadCount: number
  /** The push back end knows which member uses this device. */
  vipPushRegistered: boolean
  error: unknown
}

declare module '@/core/state' {
  interface AppState {
    inbox: InboxState
  }
}

const initialState: InboxState = {
  generalUnreadCount: 0,
  vipUnreadCount: 0,
  vipPushRegistered: false,
  error: null,
}

export const inboxReducer = createReducer(initialState, builder => {
  builder
    .addCase(memberRegistration.loaded, state => ({ ...state, vipPushRegistered: true }))
    .addCase(memberRegistration.failed, state => ({ ...state, vipPushRegistered: false }))
    .addCase(pushLogout.loaded, () => initialState)
    .addCase(unreadCounts.loaded, (state, { payload }) => ({
      ...state,
      ...payload,
      error: null,
    }))
    .addCase(unreadCounts.failed, (state, { payload }) => ({
      ...state,
      error: payload,
    }))
})
