import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { colors } from '@/ui/theme'

type BadgeProps = {
  text?: string | number
  /** Gold for a selected tab and the inbox; otherwise black. */
  isActive?: boolean
  /** Shows a plain dot. */
  hiddenUnreadCount?: boolean
  badgeStyle?: StyleProp<ViewStyle>
}

/** The number of unread messages. A long number makes the badge wider. */
export function Badge({
  text,
  isActive = false,
  hiddenUnreadCount = false,
  badgeStyle,
}: BadgeProps) {
  return (
    <View style={[styles.badge, isActive && styles.active, badgeStyle]}>
      {!hiddenUnreadCount && (
        <AppText look="caption" style={[styles.text, isActive && styles.activeText]}>
          {text}
        </AppText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  badge: {
    minWidth: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9,
    backgroundColor: '#000000',
  },
  active: { backgroundColor: colors.gold },
  text: { paddingHorizontal: 4, fontSize: 11.09, lineHeight: 14, color: colors.surface },
  activeText: { color: colors.ink },
})
