import { type ReactNode, useEffect, useState } from 'react'
import { Animated, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { Icon } from '@/ui/display/Icon'
import { useNativeDriver } from '@/ui/display/motion'
import { Touchable } from '@/ui/display/Touchable'
import { colors, radii } from '@/ui/theme'

type ChoiceProps = {
  /** The text beside the box. If `children` replace it, screen readers still use it. */
  label: string
  isOn: boolean
  onPress?: () => void
  isDisabled?: boolean
  /** Replaces the label. Links belong beside it, as an iPhone's screen reader finds none inside a control. */
  children?: ReactNode
  style?: StyleProp<ViewStyle>
}

type TickBoxProps = ChoiceProps & {
  /** Turns the box red, for an error message that is shown elsewhere. */
  isWrong?: boolean
}

export function TickBox({ children, isWrong, ...choice }: TickBoxProps) {
  return (
    <Choice {...choice} role="checkbox">
      <View style={[styles.box, isWrong && styles.boxWrong, choice.isOn && styles.boxOn]}>
        {choice.isOn && <Icon name="tick" size={18} color={colors.surface} lineWidth={2.2} />}
      </View>
      {children ?? <ChoiceLabel text={choice.label} />}
    </Choice>
  )
}

/** One of several choices that exclude each other. */
export function RadioButton({ children, ...choice }: ChoiceProps) {
  return (
    <Choice {...choice} role="radio">
      <View style={[styles.circle, choice.isOn && styles.circleOn]}>
        {choice.isOn && <View style={styles.dot} />}
      </View>
      {children ?? <ChoiceLabel text={choice.label} />}
    </Choice>
  )
}

const SLIDE_DURATION = 500
const THUMB_WAY = 20

/** A switch without a text, for a row that has one already. */
export function Switch(choice: Omit<ChoiceProps, 'children'>) {
  const { isOn } = choice
  const [place] = useState(() => new Animated.Value(isOn ? 1 : 0))
  useEffect(() => {
    const sliding = Animated.timing(place, {
      toValue: isOn ? 1 : 0,
      duration: SLIDE_DURATION,
      useNativeDriver,
    })
    sliding.start()
    return () => sliding.stop()
  }, [isOn, place])
  const translateX = place.interpolate({ inputRange: [0, 1], outputRange: [0, THUMB_WAY] })

  return (
    <Choice {...choice} role="switch">
      <View style={styles.track}>
        <Animated.View style={[StyleSheet.absoluteFill, styles.trackOn, { opacity: place }]} />
        <Animated.View style={[styles.thumb, { transform: [{ translateX }] }]} />
      </View>
    </Choice>
  )
}

type AnyChoiceProps = ChoiceProps & { role: 'checkbox' | 'radio' | 'switch' }

function Choice({ role, label, isOn, onPress, isDisabled, children, style }: AnyChoiceProps) {
  return (
    <Touchable
      role={role}
      label={label}
      aria-checked={isOn}
      disabled={isDisabled}
      onPress={onPress}
      style={[styles.row, isDisabled && styles.disabled, style]}
    >
      {children}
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
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    borderRadius: radii.field,
  },
  disabled: { opacity: 0.4 },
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
  boxWrong: { borderColor: colors.error },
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
  track: {
    width: 52,
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 3,
    borderRadius: 16,
    backgroundColor: colors.edge,
  },
  trackOn: { borderRadius: 16, backgroundColor: colors.gold },
  thumb: {
    width: 26,
    height: 26,
    borderRadius: 13,
    backgroundColor: colors.surface,
    boxShadow: '0 1px 3px rgba(66, 51, 25, 0.35)',
  },
})
