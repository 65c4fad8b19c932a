import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback, useRef, useState } from 'react'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { requireConnection } from '@/core/requests/requireConnection'
import { findLogin } from '@/core/session/session'
import { store, useAppSelector } from '@/core/state'
import { EmptyActionView } from '@/ui/display/EmptyView'
import { actionCreators, memberDeletion, memberList } from './inboxActions'
import { fromMemberMessage, type InboxNotification } from './inboxNotification'
import { NotificationMessageList } from './NotificationMessageList'
import { useListRequests } from './useListRequests'

/** The member's own messages. Guests see a link to the login. */
export function VipNotificationList() {
  const navigation = useNavigation<ScreenProps<'Inbox'>['navigation']>()
  const notificationMessages = useAppSelector(state => state.inbox.notificationMessagesVip)
  const { isLoading, hasFailed, load, send } = useListRequests()
  /** Undefined until the login has been read. */
  const [loginToken, setLoginToken] = useState<string | null>()
  const isReading = useRef(false)

  const loadMessages = useCallback(async () => {
    const token = await findLogin()
    setLoginToken(token)
    if (!token) return
    const { vipLanguage } = store.getState().settings
    await load(actionCreators.fetchVipPushNotifications(vipLanguage, token), memberList)
  }, [load])

  useFocusEffect(
    useCallback(() => {
      // The list is not loaded again after the return from a message.
      if (!isReading.current) void loadMessages()
      isReading.current = false
    }, [loadMessages]),
  )

  function open(notification: InboxNotification) {
    isReading.current = true
    navigation.navigate('VipPushNotificationDetail', { notification })
  }

  async function deleteMessage({ id }: InboxNotification) {
    if (!loginToken || !(await requireConnection())) return
    const { vipLanguage } = store.getState().settings
    await send(
      actionCreators.deleteVipPushNotifications(vipLanguage, loginToken, id),
      memberDeletion,
    )
  }

  if (loginToken === undefined) return null
  if (!loginToken) {
    return (
      <EmptyActionView
        icon="envelope"
        title={i18n.t('txt_inbox_please_login')}
        actionText={i18n.t('txt_login_to_the_vantor').toUpperCase()}
        onAction={() => navigation.navigate('Login', { nextRoute: 'Inbox' })}
      />
    )
  }
  return (
    <NotificationMessageList
      notifications={notificationMessages.map(fromMemberMessage)}
      isLoading={isLoading}
      hasFailed={hasFailed}
      onRefresh={() => void loadMessages()}
      onNotificationMessagePress={open}
      onPressDelete={deleteMessage}
    />
  )
}
