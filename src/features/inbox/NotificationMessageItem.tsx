import { useState } from 'react'
import { Animated, StyleSheet, View, type ViewStyle } from 'react-native'
import { useSingleRun } from '@/core/useSingleRun'
import { getDateLabel } from '@/core/values/dates'
import { controlLabel } from '@/ui/controlLabels'
import { AppText } from '@/ui/display/AppText'
import { Icon } from '@/ui/display/Icon'
import { Spinner } from '@/ui/display/Spinner'
import { innerFocusRing, Touchable } from '@/ui/display/Touchable'
import { notePageChange } from '@/ui/display/useIntendedTap'
import { colors, radii } from '@/ui/theme'
import { createSwipe } from './createSwipe'
import type { InboxNotification } from './inboxNotification'

const DELETE_WIDTH = 64

type NotificationMessageItemProps = {
  notification: InboxNotification
  onNotificationMessagePress: (notification: InboxNotification) => void
  onPressDelete: (notification: InboxNotification) => Promise<unknown>
  /** Called with a function that closes the row again. */
  onSwipeOpen: (close: () => void) => void
}

/** A message in a list. A swipe to the left shows the button that deletes it. */
export function NotificationMessageItem({
  notification,
  onNotificationMessagePress,
  onPressDelete,
  onSwipeOpen,
}: NotificationMessageItemProps) {
  const { title, content, unread, time } = notification
  const [swipe] = useState(() => createSwipe(DELETE_WIDTH, onSwipeOpen))
  const [deleteMessage, isDeleting] = useSingleRun(async () => {
    await onPressDelete(notification)
    // The next message is under the finger now, which may tap again as the answer took long.
    notePageChange()
  })

  return (
    <View style={styles.item} {...swipe.panHandlers}>
      <Animated.View style={[styles.row, { transform: swipe.transform }]}>
        <Touchable
          onPress={() => {
            if (!swipe.takesTap()) onNotificationMessagePress(notification)
          }}
          style={styles.message}
          heldStyle={styles.held}
        >
          <View style={styles.texts}>
            <View style={styles.head}>
              {unread && <View role="img" aria-label={controlLabel('unread')} style={styles.dot} />}
              <AppText
                look="rowTitle"
                weight={unread ? 'bold' : 'regular'}
                numberOfLines={1}
                style={[styles.title, unread && styles.unreadTitle]}
              >
                {title}
              </AppText>
            </View>
            {content !== '' && (
              <AppText look="body" numberOfLines={4}>
                {content}
              </AppText>
            )}
            <AppText look="note" style={styles.date}>
              {getDateLabel(time, 'MMM DD')}
            </AppText>
          </View>
          <Icon name="chevronRight" size={18} color={colors.goldText} lineWidth={1.8} />
        </Touchable>
      </Animated.View>
      <Touchable
        label={`${controlLabel('delete')} ${title}`}
        onPress={() => void deleteMessage()}
        // The keyboard focus can reach the button while the row covers it.
        onFocus={swipe.open}
        onBlur={swipe.close}
        style={styles.delete}
      >
        {isDeleting ? (
          <Spinner size={22} color={colors.surface} />
        ) : (
          <Icon name="trash" color={colors.surface} />
        )}
      </Touchable>
    </View>
  )
}

const styles = StyleSheet.create({
  // Otherwise browsers would scroll the page with the finger, and select text with the mouse.
  item: { overflow: 'hidden', touchAction: 'pan-y', userSelect: 'none' } as ViewStyle,
  row: { zIndex: 1, backgroundColor: colors.surface },
  message: {
    ...innerFocusRing,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 16,
    paddingTop: 16,
    paddingBottom: 18,
  },
  held: { backgroundColor: colors.tint },
  texts: { flex: 1, gap: 4 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { width: 8, height: 8, borderRadius: radii.round, backgroundColor: colors.gold },
  title: { flexShrink: 1, color: colors.quiet },
  unreadTitle: { color: colors.goldText },
  date: { marginTop: 2 },
  delete: {
    ...innerFocusRing,
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    width: DELETE_WIDTH,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.warning,
    outlineColor: colors.surface,
  },
})
