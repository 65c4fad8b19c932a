import { createReducer } from '@reduxjs/toolkit'
import { inboxAnswers } from './inboxActions'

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
    .addCase(inboxAnswers.vipRegistered, state => ({ ...state, vipPushRegistered: true }))
    .addCase(inboxAnswers.vipRegistrationFailed, state => ({ ...state, vipPushRegistered: false }))
    .addCase(inboxAnswers.loggedOut, () => initialState)
    .addCase(inboxAnswers.unreadCounted, (state, { payload }) => ({
      ...state,
      ...payload,
      error: null,
    }))
    .addCase(inboxAnswers.unreadCountFailed, (state, { payload }) => ({
      ...state,
      error: payload.error,
    }))
})
