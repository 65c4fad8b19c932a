import { localDatabase } from '@/core/database/localDatabase'
import { freeNotificationId } from '@/core/database/notificationId'

/** The general push messages, which this phone alone keeps. */
export const notificationDBHelper = {
  /** Fails without a title or a body. */
  saveNotification(title: string, body: string) {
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
  fetchUnreadNotificationCount(): number {
    return localDatabase.current().objects('Notification').filter({ unread: true }).length
  },
}
