import { useEffect } from 'react'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { useAppDispatch } from '@/core/state'
import { ScreenContainer } from '@/ui/headers/SafeArea'
import { actionCreators } from './inboxActions'
import type { InboxNotification } from './inboxNotification'
import { NotificationDetailContent, NotificationDetailHeader } from './NotificationDetail'

declare module '@/core/navigation' {
  interface RouteParams {
    GeneralNotificationDetail: { notification: InboxNotification }
  }
}

/** A general message, which is marked as read when it opens. */
export function GeneralNotificationDetailScreen({
  route,
}: ScreenProps<'GeneralNotificationDetail'>) {
  const { notification } = route.params
  const dispatch = useAppDispatch()
  useEffect(() => {
    if (!notification.unread) return
    dispatch(actionCreators.markGeneralNotificationAsRead(notification.id))
  }, [dispatch, notification])

  return (
    <ScreenContainer>
      <NotificationDetailHeader title={i18n.t('txt_inbox_general_detail')} />
      <NotificationDetailContent notification={notification} />
    </ScreenContainer>
  )
}
