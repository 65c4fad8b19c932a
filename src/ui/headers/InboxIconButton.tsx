import { Image, StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { controlLabel } from '@/ui/controlLabels'
import { roundTarget, Touchable } from '@/ui/display/Touchable'
import { kitPictures } from '@/ui/pictures/kitPictures'
import { Badge } from './Badge'

type InboxIconButtonProps = {
  unreadCount?: number
  onOpenInbox?: () => void
  hiddenUnreadCount?: boolean
  badgeStyle?: StyleProp<ViewStyle>
}

export function InboxIconButton({
  unreadCount = 0,
  onOpenInbox,
  hiddenUnreadCount,
  badgeStyle,
}: InboxIconButtonProps) {
  const hasUnread = unreadCount > 0
  return (
    <Touchable
      label={hasUnread ? `${controlLabel('inbox')}, ${unreadCount}` : controlLabel('inbox')}
      onPress={onOpenInbox}
      style={styles.button}
    >
      <Image source={kitPictures.inbox} resizeMode="contain" style={styles.picture} />
      {hasUnread && (
        <Badge
          text={unreadCount}
          isActive
          hiddenUnreadCount={hiddenUnreadCount}
          badgeStyle={[styles.badge, badgeStyle]}
        />
      )}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  button: roundTarget,
  picture: { height: 40, width: 40 },
  badge: { position: 'absolute', right: 2, bottom: 24 },
})
