import type { ReactNode, Ref } from 'react'
import {
  Platform,
  Pressable,
  StyleSheet,
  type PressableProps,
  type StyleProp,
  type View,
  type ViewStyle,
} from 'react-native'
import { colors, radii } from '@/ui/theme'
import { useTouchTarget } from './touchTarget'

type TouchableProps = Omit<PressableProps, 'style' | 'children' | 'onPress' | 'hitSlop'> & {
  /** What screen readers say; needed where the children hold no text. */
  label?: string
  onPress?: () => void
  style?: StyleProp<ViewStyle>
  /** Laid over the style while held; without it the control turns paler. */
  heldStyle?: StyleProp<ViewStyle>
  children?: ReactNode
  ref?: Ref<View>
}

/**
 * For controls that reach the edge of what holds them, which would cut off the ring that browsers draw
 * round the control with the keyboard's focus.
 */
export const innerFocusRing = { outlineOffset: -3 } as const

/** For round controls, as large as a finger needs them. */
export const roundTarget = {
  width: 44,
  height: 44,
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: radii.round,
} as const

/** A press of a key, which browsers alone report. */
export type KeyEvent = { key: string; preventDefault: () => void }

/**
 * The one control under every button, row and tab; however small it is drawn, a finger finds it. In a
 * browser, Enter and the space bar press a button by themselves; the other roles answer to Enter alone,
 * so the space bar is added here.
 */
export function Touchable({
  label,
  role = 'button',
  onPress,
  style,
  heldStyle = { opacity: 0.6 },
  disabled,
  onLayout,
  ...rest
}: TouchableProps) {
  const target = useTouchTarget({ role, onLayout })
  const pressBySpace = {
    onKeyDown: (event: KeyEvent) => {
      if (event.key !== ' ' || disabled) return
      event.preventDefault()
      onPress?.()
    },
  }
  return (
    <Pressable
      role={role}
      aria-label={label}
      disabled={disabled}
      onPress={() => onPress?.()}
      style={({ pressed }) => [styles.control, style, pressed && heldStyle]}
      {...(Platform.OS === 'web' && role !== 'button' ? pressBySpace : null)}
      {...target}
      {...rest}
    />
  )
}

const styles = StyleSheet.create({
  // Browsers draw a ring round the control that has the keyboard's focus, and a double tap would mark
  // the words of those that are no buttons.
  control: { outlineColor: colors.goldText, userSelect: 'none' } as ViewStyle,
})
