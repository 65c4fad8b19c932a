import { useCallback, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { LoadedList } from '@/ui/lists/LoadedList'
import { colors } from '@/ui/theme'
import type { InboxNotification } from './inboxNotification'
import { NotificationMessageItem } from './NotificationMessageItem'

type NotificationMessageListProps = {
  notifications: readonly InboxNotification[]
  isLoading: boolean
  hasFailed: boolean
  onNotificationMessagePress: (notification: InboxNotification) => void
  onPressDelete: (notification: InboxNotification) => Promise<unknown>
  onRefresh: () => void
  onLoadMore?: () => void
}

export function NotificationMessageList({
  notifications,
  hasFailed,
  onNotificationMessagePress,
  onPressDelete,
  ...list
}: NotificationMessageListProps) {
  const closeOpenRow = useRef<() => void>(undefined)
  const keepOneOpen = useCallback((close: () => void) => {
    closeOpenRow.current?.()
    closeOpenRow.current = close
  }, [])

  return (
    <LoadedList
      {...list}
      data={notifications}
      error={hasFailed}
      keyExtractor={({ id }) => String(id)}
      emptyText={i18n.t('txt_pull_to_refresh')}
      emptyPicture="envelope"
      ItemSeparatorComponent={Divider}
      renderItem={({ item }) => (
        <NotificationMessageItem
          notification={item}
          onNotificationMessagePress={onNotificationMessagePress}
          onPressDelete={onPressDelete}
          onSwipeOpen={keepOneOpen}
        />
      )}
    />
  )
}

const Divider = () => <View style={styles.divider} />

const styles = StyleSheet.create({
  divider: { height: 1, marginHorizontal: 16, backgroundColor: colors.line },
})
