import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { controlLabel } from '@/ui/controlLabels'
import { colors, radii } from '@/ui/theme'
import { AppText } from './AppText'
import { Icon } from './Icon'
import type { IconName } from './iconPaths'
import { Spinner } from './Spinner'
import type { TextWeight } from './textLook'
import { roundTarget, Touchable } from './Touchable'

type ButtonProps = {
  label: string
  /** Shown before the label. */
  icon?: IconName
  onPress?: () => void
  /** A screen has one gold button, or a dark one on gold. "payment" is for paying for parking. */
  kind?: 'gold' | 'outline' | 'dark' | 'payment'
  /** Shows a spinner in place of the label and ignores taps. */
  isBusy?: boolean
  isDisabled?: boolean
  /** Only 45 high, to stand beside a field or another control. */
  isInRow?: boolean
  style?: StyleProp<ViewStyle>
}

export function Button({
  label,
  icon,
  onPress,
  kind = 'gold',
  isBusy = false,
  isDisabled = false,
  isInRow = false,
  style,
}: ButtonProps) {
  const textColor = isDisabled ? colors.text : labelColors[kind]
  return (
    <Touchable
      label={label}
      onPress={onPress}
      disabled={isDisabled || isBusy}
      aria-busy={isBusy}
      style={[
        styles.button,
        isInRow && styles.inRow,
        styles[kind],
        isDisabled && styles.disabled,
        style,
      ]}
      heldStyle={heldStyles[kind]}
    >
      {isBusy ? (
        <Spinner size={22} color={textColor} />
      ) : (
        <>
          {icon && <Icon name={icon} size={20} color={textColor} />}
          <AppText look="button" style={[styles.label, { color: textColor }]}>
            {label}
          </AppText>
        </>
      )}
    </Touchable>
  )
}

type TextButtonProps = {
  label: string
  onPress?: () => void
  /** With an icon the text is plain, otherwise underlined like a link. */
  icon?: IconName
  weight?: TextWeight
  style?: StyleProp<ViewStyle>
}

/** For a less important action than the screen's button. */
export function TextButton({ label, onPress, icon, weight, style }: TextButtonProps) {
  return (
    <Touchable label={label} onPress={onPress} style={[styles.textButton, style]}>
      {icon && <Icon name={icon} size={20} color={colors.text} />}
      <View style={!icon && styles.underline}>
        <AppText
          look="body"
          weight={weight}
          style={{ color: icon ? colors.text : colors.goldText }}
        >
          {label}
        </AppText>
      </View>
    </Touchable>
  )
}

type IconButtonProps = {
  icon: IconName
  label: string
  onPress?: () => void
  color?: string
  /** Adds a pale disc behind the icon. */
  hasDisc?: boolean
  style?: StyleProp<ViewStyle>
}

export function IconButton({ icon, label, onPress, color, hasDisc, style }: IconButtonProps) {
  return (
    <Touchable
      label={label}
      onPress={onPress}
      style={[styles.iconButton, hasDisc && styles.disc, style]}
    >
      <Icon name={icon} color={color} />
    </Touchable>
  )
}

export const CloseButton = (props: Omit<IconButtonProps, 'icon' | 'label'>) => (
  <IconButton {...props} icon="close" label={controlLabel('close')} />
)

const labelColors = {
  gold: colors.brown,
  outline: colors.goldText,
  dark: colors.surface,
  payment: colors.surface,
}

const heldStyles = {
  gold: { backgroundColor: '#B89A69' },
  outline: { backgroundColor: colors.tint },
  dark: { backgroundColor: '#2F230D' },
  payment: { backgroundColor: '#6F2A29' },
}

const styles = StyleSheet.create({
  button: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    paddingHorizontal: 20,
    paddingVertical: 8,
    borderRadius: radii.round,
  },
  inRow: { minHeight: 45, paddingVertical: 6 },
  gold: { backgroundColor: colors.gold },
  outline: { backgroundColor: colors.surface, borderWidth: 1.5, borderColor: colors.gold },
  dark: { backgroundColor: colors.cancel },
  payment: { backgroundColor: colors.warning, borderRadius: radii.picture },
  disabled: { backgroundColor: colors.disabled, borderColor: colors.disabled },
  label: { flexShrink: 1, textAlign: 'center' },
  textButton: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    borderRadius: radii.tickBox,
    outlineOffset: 2,
  },
  underline: { borderBottomWidth: 1, borderBottomColor: colors.gold },
  iconButton: roundTarget,
  disc: {
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
    backgroundColor: colors.iconFill,
  },
})
