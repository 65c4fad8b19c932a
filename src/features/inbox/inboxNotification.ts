import type { MemberMessage, MessageId } from '@/core/push/notificationService'
import type { GeneralMessage } from './notificationDBHelper'

/** A message of either type, for lists and detail pages. */
export type InboxNotification = {
  id: MessageId
  title: string
  content: string
  unread: boolean
  time: Date | string
  /** A page that is shown in place of the text. */
  webViewLink: string | null
  deeplinkUrl?: string | null
}

export const fromGeneralMessage = (message: GeneralMessage): InboxNotification => ({
  id: message.id,
  // Without a title, the text is used instead.
  title: message.title || message.body,
  content: message.title && message.body,
  unread: message.unread === true,
  time: message.sentDate,
  webViewLink: null,
})

export const fromMemberMessage = (message: MemberMessage): InboxNotification => ({
  id: message.vipMsgId,
  title: message.title,
  content: message.content,
  unread: message.msgStatus === 'U',
  time: message.sentDate,
  webViewLink: message.webViewLink || null,
  deeplinkUrl: message.deeplinkUrl,
})
