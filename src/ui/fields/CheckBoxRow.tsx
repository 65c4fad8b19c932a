import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { Touchable } from '@/ui/display/Touchable'
import { colors } from '@/ui/theme'
import { TickBox } from './Choice'
import { FieldError } from './TextField'

type CheckBoxRowProps = {
  /** The parent component keeps this state; a tap only calls `onChange`. */
  checked: boolean
  onChange: (change: { checked: boolean }) => void
  label: string
  /** Opens what the label is about, such as the terms. */
  onLabelPress?: () => void
  disableLabelPress?: boolean
  /** Shown under the words; the box turns red. */
  error?: string | null
  style?: StyleProp<ViewStyle>
  textContainerStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

/** A tick box with a label that can be a link. */
export function CheckBoxRow({
  checked,
  onChange,
  label,
  onLabelPress,
  disableLabelPress = false,
  error,
  style,
  textContainerStyle,
  textStyle,
}: CheckBoxRowProps) {
  return (
    <View style={style}>
      <View style={styles.row}>
        <TickBox
          label={label}
          isOn={checked}
          isWrong={Boolean(error)}
          onPress={() => onChange({ checked: !checked })}
          style={styles.box}
        >
          <></>
        </TickBox>
        {disableLabelPress ? (
          // Screen readers get the label from the box.
          <View aria-hidden style={[styles.label, textContainerStyle]}>
            <AppText look="body" style={[styles.words, textStyle]}>
              {label}
            </AppText>
          </View>
        ) : (
          <Touchable role="link" onPress={onLabelPress} style={[styles.label, textContainerStyle]}>
            <AppText look="body" style={[styles.link, textStyle]}>
              {label}
            </AppText>
          </Touchable>
        )}
      </View>
      {Boolean(error) && (
        <View style={styles.error}>
          <FieldError text={error} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  box: { width: 44, marginLeft: -10, justifyContent: 'center' },
  // Aligns the first line with the box, whose touch area is higher.
  label: { flexShrink: 1, minHeight: 44, paddingVertical: 11 },
  words: { color: colors.ink },
  error: { marginTop: -11, marginLeft: 30 },
  link: {
    color: colors.goldText,
    textDecorationLine: 'underline',
    textDecorationColor: colors.gold,
  },
})
