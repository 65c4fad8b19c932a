import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { colors, radii } from '@/ui/theme'
import { AppText } from './AppText'
import { Icon } from './Icon'
import { Touchable } from './Touchable'

type ChoiceProps = {
  /** The words beside the box, or what screen readers say when other things stand there. */
  label: string
  isOn: boolean
  onPress?: () => void
  isDisabled?: boolean
  /** Takes the place of the label, such as a text with links. */
  children?: ReactNode
  style?: StyleProp<ViewStyle>
}

/** A box to tick, with its words. */
export function TickBox({ label, isOn, onPress, isDisabled, children, style }: ChoiceProps) {
  return (
    <Touchable
      role="checkbox"
      label={label}
      aria-checked={isOn}
      disabled={isDisabled}
      onPress={onPress}
      style={[styles.row, style]}
    >
      <View style={[styles.box, isOn && styles.boxOn]}>
        {isOn && <Icon name="tick" size={18} color={colors.surface} lineWidth={2.2} />}
      </View>
      {children ?? <ChoiceLabel text={label} />}
    </Touchable>
  )
}

/** One of several choices that exclude each other. */
export function RadioButton({ label, isOn, onPress, isDisabled, children, style }: ChoiceProps) {
  return (
    <Touchable
      role="radio"
      label={label}
      aria-checked={isOn}
      disabled={isDisabled}
      onPress={onPress}
      style={[styles.row, style]}
    >
      <View style={[styles.circle, isOn && styles.circleOn]}>
        {isOn && <View style={styles.dot} />}
      </View>
      {children ?? <ChoiceLabel text={label} />}
    </Touchable>
  )
}

/** Without its words, for a row that already says what the switch is for. */
export function Switch({ label, isOn, onPress, isDisabled, style }: Omit<ChoiceProps, 'children'>) {
  return (
    <Touchable
      role="switch"
      label={label}
      aria-checked={isOn}
      disabled={isDisabled}
      onPress={onPress}
      style={[styles.switch, style]}
    >
      <View style={[styles.track, isOn && styles.trackOn]}>
        <View style={styles.thumb} />
      </View>
    </Touchable>
  )
}

function ChoiceLabel({ text }: { text: string }) {
  return (
    <AppText look="body" style={styles.label}>
      {text}
    </AppText>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  label: { flexShrink: 1, color: colors.ink },
  box: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.tickBox,
    borderWidth: 1.5,
    borderColor: colors.edge,
    backgroundColor: colors.surface,
  },
  boxOn: { borderColor: colors.brown, backgroundColor: colors.brown },
  circle: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    borderWidth: 1.5,
    borderColor: colors.edge,
    backgroundColor: colors.surface,
  },
  circleOn: { borderColor: colors.brown },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: colors.brown },
  switch: { minHeight: 44, justifyContent: 'center' },
  track: {
    width: 52,
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 3,
    borderRadius: 16,
    backgroundColor: colors.edge,
  },
  trackOn: { justifyContent: 'flex-end', backgroundColor: colors.gold },
  thumb: {
    width: 26,
    height: 26,
    borderRadius: 13,
    backgroundColor: colors.surface,
    boxShadow: '0 1px 3px rgba(66, 51, 25, 0.35)',
  },
})
