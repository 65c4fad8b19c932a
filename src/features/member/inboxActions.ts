import { createAction } from '@reduxjs/toolkit'
import type { LongLanguageCode } from '@/core/languageCodes'

type GeneralRegistration = {
  notificationEnabled: boolean
  vipLanguage: LongLanguageCode
  platform: string
}

export type InboxMember = { vipLanguage: LongLanguageCode; loginToken: string | null }

type UnreadCounts = { generalUnreadCount: number; vipUnreadCount: number }

export const inboxActions = {
  registerForGeneralPushNotification: createAction<GeneralRegistration>(
    'INBOX_GENERAL_PUSH_NOTIFICATION_REGISTER',
  ),
  registerForVipPushNotification: createAction<InboxMember>('INBOX_VIP_PUSH_NOTIFICATION_REGISTER'),
  logoutFromNotificationService: createAction<InboxMember>('INBOX_LOGOUT_REQUEST'),
  fetchInboxUnreadCount: createAction<InboxMember>('INBOX_UNREAD_REQUEST'),
}

export const inboxAnswers = {
  generalRegistered: createAction<{ notificationEnabled: boolean }>(
    'INBOX_GENERAL_PUSH_NOTIFICATION_REGISTER_SUCCESS',
  ),
  generalRegistrationFailed: createAction<{ error: unknown }>(
    'INBOX_GENERAL_PUSH_NOTIFICATION_REGISTER_ERROR',
  ),
  vipRegistered: createAction<object>('INBOX_VIP_PUSH_NOTIFICATION_REGISTER_SUCCESS'),
  vipRegistrationFailed: createAction<{ error: unknown }>(
    'INBOX_VIP_PUSH_NOTIFICATION_REGISTER_ERROR',
  ),
  loggedOut: createAction('INBOX_LOGOUT_REQUEST_SUCCESS'),
  logoutFailed: createAction<{ error: unknown }>('INBOX_LOGOUT_REQUEST_ERROR'),
  unreadCounted: createAction<UnreadCounts>('INBOX_UNREAD_REQUEST_SUCCESS'),
  unreadCountFailed: createAction<{ error: unknown }>('INBOX_UNREAD_REQUEST_ERROR'),
}
