import { localDatabase } from '@/core/database/localDatabase'
import { freeNotificationId } from '@/core/database/notificationId'
import type { Records } from '@/core/database/records'
import { logFailure } from '@/core/reports/reportFailure'

/** A message to everybody. Its `sentDate` is when it reached this phone. */
export type GeneralMessage = Records['Notification']

const storedMessages = () => localDatabase.current().objects('Notification')

/** Leaves the failure to whoever asked for the change, or a message that stays would seem to be gone. */
function write(trouble: string, change: () => void) {
  try {
    localDatabase.current().write(change)
  } catch (error) {
    logFailure(trouble)(error)
    throw error
  }
}

/** The general push messages, which this phone alone keeps. */
export const notificationDBHelper = {
  /** Half a message is kept too, since nobody else has it. */
  saveNotification(title = '', body = '') {
    if (!title && !body) return
    const database = localDatabase.current()
    database.write(() => {
      database.create('Notification', {
        id: freeNotificationId(),
        title,
        body,
        sentDate: new Date(),
      })
    })
  },
  /** A page of the messages, newest first, without the one at `end`. */
  fetchNotifications(start: number, end: number) {
    const messages = storedMessages()
    return {
      totalItems: messages.length,
      notifications: messages.sorted('-sentDate', '-id').slice(start, end),
      unreadCount: messages.filter({ unread: true }).length,
    }
  },
  deleteNotification(id: string) {
    write(`Error deleting notification ${id}`, () =>
      localDatabase.current().delete('Notification', id),
    )
  },
  markAsRead(id: string) {
    write(`Error marking notification ${id} as read`, () =>
      localDatabase.current().update('Notification', id, { unread: false }),
    )
  },
  /** Nothing when the messages cannot be read. */
  fetchUnreadNotificationCount(): number | undefined {
    try {
      return storedMessages().filter({ unread: true }).length
    } catch (error) {
      logFailure('Error fetching unread notification count')(error)
      return undefined
    }
  },
}
