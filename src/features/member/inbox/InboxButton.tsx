import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import type { ScreenProps } from '@/core/navigation'
import { useAppSelector } from '@/core/state'
import { InboxIconButton } from '@/ui/headers/InboxIconButton'
import { refreshUnreadCounts } from './refreshUnreadCounts'

/** For the home page's header: the way to the member's messages, and how many are unread. */
export function InboxButton() {
  const navigation = useNavigation<ScreenProps<'Home'>['navigation']>()
  const { generalUnreadCount, vipUnreadCount, vipPushRegistered } = useAppSelector(
    state => state.inbox,
  )
  useEffect(() => {
    // Somebody has logged in.
    if (vipPushRegistered) void refreshUnreadCounts()
  }, [vipPushRegistered])

  return (
    <InboxIconButton
      unreadCount={generalUnreadCount + vipUnreadCount}
      onOpenInbox={() => navigation.navigate('Inbox', { tabIndex: 1 })}
    />
  )
}
