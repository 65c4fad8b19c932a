import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { Icon } from '@/ui/display/Icon'
import type { IconName } from '@/ui/display/iconPaths'
import { Touchable } from '@/ui/display/Touchable'
import { colors } from '@/ui/theme'
import { fieldStyles } from './TextField'

type PickerFieldProps = {
  /** What is being chosen, for screen readers. */
  label?: string
  text?: string
  /** Shown while nothing is chosen. */
  placeHolder?: string
  /** Shown before the value. */
  icon?: IconName
  onPress?: () => void
  /** The choices open on a page of their own instead of over the field. */
  isPage?: boolean
  isOpen?: boolean
  isDisabled?: boolean
  isWrong?: boolean
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

export function PickerField({
  label,
  text,
  placeHolder = '',
  icon,
  onPress,
  isPage = false,
  isOpen = false,
  isDisabled = false,
  isWrong = false,
  style,
  textStyle,
}: PickerFieldProps) {
  const shownText = text || placeHolder
  return (
    <Touchable
      role={isPage ? 'button' : 'combobox'}
      label={[label, shownText].filter(Boolean).join(', ')}
      aria-expanded={isPage ? undefined : isOpen}
      disabled={isDisabled}
      onPress={onPress}
      style={[
        fieldStyles.box,
        styles.field,
        isDisabled && fieldStyles.locked,
        isWrong && fieldStyles.wrong,
        style,
      ]}
    >
      {icon && <Icon name={icon} size={20} />}
      <AppText look="field" style={[styles.text, !text && styles.placeHolder, textStyle]}>
        {shownText}
      </AppText>
      <Icon name={isPage ? 'chevronRight' : 'chevronDown'} size={18} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  // A long value needs a second line.
  field: { height: 'auto', minHeight: fieldStyles.box.height, gap: 8, paddingVertical: 6 },
  text: { flex: 1, color: colors.ink },
  placeHolder: { color: colors.quiet },
})
