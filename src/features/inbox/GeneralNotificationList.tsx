import { useNavigation } from '@react-navigation/native'
import { useCallback, useEffect } from 'react'
import type { ScreenProps } from '@/core/navigation'
import { useAppSelector } from '@/core/state'
import { PAGE_SIZE } from '@/ui/lists/paging'
import { actionCreators, generalDeletion, generalList } from './inboxActions'
import { fromGeneralMessage } from './inboxNotification'
import { NotificationMessageList } from './NotificationMessageList'
import { useListRequests } from './useListRequests'

export function GeneralNotificationList() {
  const navigation = useNavigation<ScreenProps<'Inbox'>['navigation']>()
  const { notificationMessages, currentItemIndex, totalItems } = useAppSelector(
    state => state.inbox,
  )
  const { isLoading, hasFailed, load, send } = useListRequests()
  const loadPage = useCallback(
    (start: number) =>
      void load(actionCreators.fetchGeneralNotifications(start, start + PAGE_SIZE), generalList),
    [load],
  )
  useEffect(() => loadPage(0), [loadPage])

  return (
    <NotificationMessageList
      notifications={notificationMessages.map(fromGeneralMessage)}
      isLoading={isLoading}
      hasFailed={hasFailed}
      onRefresh={() => loadPage(0)}
      onLoadMore={currentItemIndex < totalItems ? () => loadPage(currentItemIndex) : undefined}
      onNotificationMessagePress={notification =>
        navigation.navigate('GeneralNotificationDetail', { notification })
      }
      onPressDelete={({ id }) =>
        send(actionCreators.deleteGeneralNotification(id), generalDeletion)
      }
    />
  )
}
