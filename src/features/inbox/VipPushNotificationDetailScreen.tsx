import { useEffect } from 'react'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { findLogin } from '@/core/session/session'
import { store } from '@/core/state'
import { ScreenContainer } from '@/ui/headers/SafeArea'
import { actionCreators } from './inboxActions'
import type { InboxNotification } from './inboxNotification'
import { NotificationDetailContent, NotificationDetailHeader } from './NotificationDetail'

declare module '@/core/navigation' {
  interface RouteParams {
    VipPushNotificationDetail: { notification: InboxNotification }
  }
}

async function markAsRead({ id }: InboxNotification) {
  const loginToken = await findLogin()
  if (!loginToken) return
  const { vipLanguage } = store.getState().settings
  store.dispatch(actionCreators.markVipPushNotificationAsRead(vipLanguage, loginToken, id))
}

/** A message to the member, which is marked as read when it opens. */
export function VipPushNotificationDetailScreen({
  route,
}: ScreenProps<'VipPushNotificationDetail'>) {
  const { notification } = route.params
  useEffect(() => {
    if (notification.unread) void markAsRead(notification)
  }, [notification])

  return (
    <ScreenContainer>
      <NotificationDetailHeader title={i18n.t('txt_inbox_vip_detail')} />
      <NotificationDetailContent notification={notification} />
    </ScreenContainer>
  )
}
