import { useState, type ReactNode, type Ref } from 'react'
import {
  StyleSheet,
  TextInput,
  View,
  type StyleProp,
  type TextInputProps,
  type ViewStyle,
} from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { Icon } from '@/ui/display/Icon'
import { LiveRegion } from '@/ui/display/LiveRegion'
import { textLook } from '@/ui/display/textLook'
import { colors, radii } from '@/ui/theme'

type TextFieldProps = Omit<TextInputProps, 'style'> & {
  /** What screen readers say; the placeholder where there is none. */
  label?: string
  /** Shown under the field, which turns red. */
  error?: string
  /** Turns the field red for a message that stands elsewhere. */
  isWrong?: boolean
  /** A value that cannot be changed here. */
  isLocked?: boolean
  /** Puts what is typed in the middle. */
  isCentred?: boolean
  /** Stands at the right inside the field, such as a button that shows the password. */
  accessory?: ReactNode
  style?: StyleProp<ViewStyle>
  ref?: Ref<TextInput>
}

export function TextField({
  label,
  error,
  isWrong = Boolean(error),
  isLocked = false,
  isCentred = false,
  textAlign = isCentred ? 'center' : undefined,
  accessory,
  style,
  placeholder,
  onFocus,
  onBlur,
  ...rest
}: TextFieldProps) {
  const [isFocused, setIsFocused] = useState(false)
  return (
    <View style={style}>
      <View
        style={[
          fieldStyles.box,
          isLocked && fieldStyles.locked,
          isFocused && fieldStyles.focused,
          isWrong && fieldStyles.wrong,
        ]}
      >
        {isLocked && Boolean(rest.value) && <Icon name="lock" size={18} color={colors.quiet} />}
        <TextInput
          allowFontScaling={false}
          {...rest}
          aria-label={label ?? placeholder}
          aria-disabled={isLocked}
          editable={!isLocked}
          placeholder={placeholder}
          placeholderTextColor={colors.quiet}
          selectionColor={colors.gold}
          style={[
            textLook('field'),
            styles.input,
            isLocked && styles.lockedText,
            textAlign && { textAlign },
          ]}
          onFocus={event => {
            setIsFocused(true)
            onFocus?.(event)
          }}
          onBlur={event => {
            setIsFocused(false)
            onBlur?.(event)
          }}
        />
        {accessory}
      </View>
      {Boolean(error) && <FieldError text={error!} />}
    </View>
  )
}

/** The message under a field, which is read out as soon as it appears. */
export function FieldError({ text }: { text: string }) {
  return (
    <LiveRegion role="alert" text={text} style={styles.error}>
      <Icon name="problem" size={16} color={colors.error} />
      <AppText look="body" style={styles.errorText}>
        {text}
      </AppText>
    </LiveRegion>
  )
}

// The padding gives way as the border grows, so that the text stands still.
function border(width: number, color: string) {
  return { borderWidth: width, borderColor: color, paddingHorizontal: 14 - width }
}

/** The frame of a field in its states. */
export const fieldStyles = StyleSheet.create({
  box: {
    height: 45,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    borderRadius: radii.field,
    backgroundColor: colors.surface,
    ...border(1, colors.edge),
  },
  focused: border(2, colors.gold),
  wrong: { ...border(1.5, colors.error), backgroundColor: '#FDF8F6' },
  locked: { ...border(1, '#F0F0F0'), backgroundColor: '#F0F0F0' },
})

const styles = StyleSheet.create({
  input: {
    flex: 1,
    minWidth: 0,
    height: '100%',
    padding: 0,
    color: colors.ink,
    // The box shows the focus. A browser's own ring has no width, unless its line is a plain one.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  lockedText: { color: colors.quiet },
  error: { flexDirection: 'row', gap: 8, marginTop: 8, paddingHorizontal: 4 },
  errorText: { flex: 1, fontSize: 14, lineHeight: 18, color: colors.error },
})
