import { createAction } from '@reduxjs/toolkit'
import type { LongLanguageCode } from '@/core/language/languageCodes'

type UnreadCounts = { generalUnreadCount: number; vipUnreadCount: number }

const ofMember = (vipLanguage: LongLanguageCode, loginToken: string | null) => ({
  payload: { vipLanguage, loginToken },
})

export type InboxMember = ReturnType<typeof ofMember>['payload']

/** What screens ask for. */
export const actionCreators = {
  registerForGeneralPushNotification: createAction(
    'INBOX_GENERAL_PUSH_NOTIFICATION_REGISTER',
    (notificationEnabled: boolean, vipLanguage: LongLanguageCode, platform: string) => ({
      payload: { notificationEnabled, vipLanguage, platform },
    }),
  ),
  registerForVipPushNotification: createAction('INBOX_VIP_PUSH_NOTIFICATION_REGISTER', ofMember),
  logoutFromNotificationService: createAction('INBOX_LOGOUT_REQUEST', ofMember),
  fetchInboxUnreadCount: createAction('INBOX_UNREAD_REQUEST', ofMember),
}

/** What the workers answer. */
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
