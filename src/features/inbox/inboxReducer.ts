import { createReducer, type Draft, isAnyOf } from '@reduxjs/toolkit'
import type { MemberMessage, MessageId } from '@/core/push/notificationService'
import {
  generalDeletion,
  generalList,
  generalReading,
  memberDeletion,
  memberList,
  memberReading,
  memberRegistration,
  pushLogout,
  unreadCounts,
} from './inboxActions'
import type { GeneralMessage } from './notificationDBHelper'

type InboxState = {
  /** Write-only. Whether a list is being loaded, or a message deleted. */
  isLoading: boolean
  /** The general messages that have been loaded so far, newest first. */
  notificationMessages: GeneralMessage[]
  notificationMessagesVip: MemberMessage[]
  generalUnreadCount: number
  vipUnreadCount: number
  /** Whether this device is registered for the member's messages. */
  vipPushRegistered: boolean
  /** The position where the next page of general messages begins, out of `totalItems`. */
  currentItemIndex: number
  totalItems: number
  error: unknown
}

declare module '@/core/state' {
  interface AppState {
    inbox: InboxState
  }
}

const initialState: InboxState = {
  isLoading: false,
  notificationMessages: [],
  notificationMessagesVip: [],
  generalUnreadCount: 0,
  vipUnreadCount: 0,
  vipPushRegistered: false,
  currentItemIndex: 0,
  totalItems: 0,
  error: null,
}

const lists = [generalList, memberList]
const deletions = [generalDeletion, memberDeletion]
const readings = [generalReading, memberReading]

const startsLoading = isAnyOf(...[...lists, ...deletions].map(({ request }) => request))
const endsLoading = isAnyOf(
  ...[...lists, ...deletions].flatMap(({ loaded, failed }) => [loaded, failed]),
)
const hasWorked = isAnyOf(
  ...lists.map(({ request }) => request),
  ...[...lists, ...deletions, ...readings, unreadCounts].map(({ loaded }) => loaded),
)
const hasFailed = isAnyOf(
  ...[...lists, ...deletions, ...readings, unreadCounts].map(({ failed }) => failed),
)

type OfMessage = { payload: { notificationId: MessageId } }

const findGeneral = (state: Draft<InboxState>, { payload }: OfMessage) =>
  state.notificationMessages.find(({ id }) => id === payload.notificationId)
const findOfMember = (state: Draft<InboxState>, { payload }: OfMessage) =>
  state.notificationMessagesVip.find(({ vipMsgId }) => vipMsgId === payload.notificationId)

const isUnread = ({ msgStatus }: MemberMessage) => msgStatus === 'U'
const oneLess = (count: number) => Math.max(0, count - 1)

// The counts include messages that the lists don't have yet, so they are reduced one by one, not replaced.
export const inboxReducer = createReducer(initialState, builder => {
  builder
    .addCase(generalList.request, (state, { payload }) => {
      if (payload.start > 0) return
      state.notificationMessages = []
      state.currentItemIndex = 0
    })
    .addCase(generalList.loaded, (state, { payload }) => {
      // If a message has arrived meanwhile, the next page begins with one that is in the list already.
      const shown = new Set(state.notificationMessages.map(({ id }) => id))
      state.notificationMessages.push(...payload.notifications.filter(({ id }) => !shown.has(id)))
      state.generalUnreadCount = payload.unreadCount
      state.currentItemIndex += payload.notifications.length
      state.totalItems = payload.totalItems
    })
    .addCase(generalReading.loaded, (state, action) => {
      const message = findGeneral(state, action)
      if (!message?.unread) return
      message.unread = false
      state.generalUnreadCount = oneLess(state.generalUnreadCount)
    })
    .addCase(generalDeletion.loaded, (state, action) => {
      const message = findGeneral(state, action)
      if (!message) return
      state.notificationMessages = state.notificationMessages.filter(one => one !== message)
      state.currentItemIndex = oneLess(state.currentItemIndex)
      state.totalItems = oneLess(state.totalItems)
      if (message.unread) state.generalUnreadCount = oneLess(state.generalUnreadCount)
    })

    .addCase(memberList.request, state => {
      state.notificationMessagesVip = []
    })
    .addCase(memberList.loaded, (state, { payload }) => {
      state.notificationMessagesVip = payload.notifications
      state.vipUnreadCount = payload.notifications.filter(isUnread).length
    })
    .addCase(memberReading.loaded, (state, action) => {
      const message = findOfMember(state, action)
      if (!message || !isUnread(message)) return
      message.msgStatus = 'R'
      state.vipUnreadCount = oneLess(state.vipUnreadCount)
    })
    .addCase(memberDeletion.loaded, (state, action) => {
      const message = findOfMember(state, action)
      if (!message) return
      state.notificationMessagesVip = state.notificationMessagesVip.filter(one => one !== message)
      if (isUnread(message)) state.vipUnreadCount = oneLess(state.vipUnreadCount)
    })

    .addCase(unreadCounts.loaded, (state, { payload }) => {
      state.generalUnreadCount = payload.generalUnreadCount ?? state.generalUnreadCount
      state.vipUnreadCount = payload.vipUnreadCount
    })
    .addCase(memberRegistration.loaded, state => void (state.vipPushRegistered = true))
    .addCase(memberRegistration.failed, state => void (state.vipPushRegistered = false))
    // Cleared whatever the push back end answers, so that no message is left after a logout.
    .addCase(pushLogout.request, () => initialState)
    .addCase(pushLogout.loaded, () => initialState)

    .addMatcher(startsLoading, state => void (state.isLoading = true))
    .addMatcher(endsLoading, state => void (state.isLoading = false))
    .addMatcher(hasWorked, state => void (state.error = null))
    .addMatcher(hasFailed, (state, { payload }) => void (state.error = payload.error))
})
