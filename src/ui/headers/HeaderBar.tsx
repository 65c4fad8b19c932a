import {
  Image,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { Touchable } from '@/ui/display/Touchable'
import { colors, radii } from '@/ui/theme'
import { HeaderCorner } from './HeaderCorner'

type HeaderBarProps = {
  leftIcon?: ImageSourcePropType
  leftIconAction?: () => void
  /** What screen readers say for the left icon. */
  leftIconLabel?: string
  title?: string
  rightIcon?: ImageSourcePropType
  rightIconAction?: () => void
  rightIconLabel?: string
  customizedHeaderStyle?: StyleProp<ViewStyle>
}

/** The light header: one line with an icon on each side. */
export function HeaderBar({
  leftIcon,
  leftIconAction,
  leftIconLabel,
  title,
  rightIcon,
  rightIconAction,
  rightIconLabel,
  customizedHeaderStyle,
}: HeaderBarProps) {
  return (
    <View style={[styles.bar, customizedHeaderStyle, styles.height]}>
      <View style={styles.side}>
        {leftIcon && <BarIcon icon={leftIcon} label={leftIconLabel} onPress={leftIconAction} />}
      </View>
      {title ? (
        <AppText look="barTitle" role="heading" numberOfLines={1} style={styles.title}>
          {title}
        </AppText>
      ) : (
        <View style={styles.side} />
      )}
      <View style={[styles.side, styles.right]}>
        <HeaderCorner />
        {rightIcon && <BarIcon icon={rightIcon} label={rightIconLabel} onPress={rightIconAction} />}
      </View>
    </View>
  )
}

type BarIconProps = { icon: ImageSourcePropType; label?: string; onPress?: () => void }

function BarIcon({ icon, label, onPress }: BarIconProps) {
  return (
    <Touchable label={label} onPress={onPress} style={styles.button}>
      <Image source={icon} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 8,
    backgroundColor: colors.surface,
  },
  height: { height: 50 },
  side: { flex: 1, flexDirection: 'row' },
  right: { justifyContent: 'flex-end' },
  title: { flexShrink: 1, textAlign: 'center' },
  button: {
    minWidth: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.round,
  },
})
