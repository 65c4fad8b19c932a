import { useEffect } from 'react'
import { useAppSelector } from '@/core/state'
import { refreshUnreadCounts } from '@/features/member/inbox/refreshUnreadCounts'

/** How many messages are unread, counted anew when somebody has logged in. */
export function useUnreadMessages() {
  const { generalUnreadCount, vipUnreadCount, vipPushRegistered } = useAppSelector(
    state => state.inbox,
  )
  useEffect(() => {
    if (vipPushRegistered) void refreshUnreadCounts()
  }, [vipPushRegistered])
  return generalUnreadCount + vipUnreadCount
}
