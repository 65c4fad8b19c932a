import { Image, StyleSheet, useWindowDimensions, View } from 'react-native'
import { controlLabel } from '@/ui/controlLabels'
import { AppText } from '@/ui/display/AppText'
import { Touchable } from '@/ui/display/Touchable'
import { commonImages } from '@/ui/images'
import { colors, radii } from '@/ui/theme'
import { isKeyDisabled, keyRows, pressKey } from './amountKeys'

type AmountKeypadProps = {
  /** In tens of point dollars. */
  amount: string
  onChange: (amount: string) => void
}

export function AmountKeypad({ amount, onChange }: AmountKeypadProps) {
  const maxHeight = useWindowDimensions().height * 0.09 * keyRows.length
  return (
    <View style={[styles.keypad, { maxHeight }]}>
      {keyRows.map(row => (
        <View key={row[0]} style={styles.row}>
          {row.map(key => {
            const isDisabled = isKeyDisabled(amount, key)
            return (
              <Touchable
                key={key}
                label={key === 'delete' ? controlLabel('delete') : key}
                disabled={isDisabled}
                onPress={() => onChange(pressKey(amount, key))}
                style={styles.key}
                heldStyle={styles.held}
              >
                {key === 'delete' ? (
                  <Image source={commonImages.IMG_KEYBOARD_DEL_ICON} />
                ) : (
                  <AppText
                    look="figure"
                    weight="regular"
                    style={[styles.digit, isDisabled && styles.disabled]}
                  >
                    {key}
                  </AppText>
                )}
              </Touchable>
            )
          })}
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  // Small phones have less space, but every key has to be visible.
  keypad: { flexGrow: 1, paddingHorizontal: 16 },
  row: { flexGrow: 1, minHeight: 44, flexDirection: 'row' },
  key: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: radii.picture },
  held: { backgroundColor: colors.tint },
  digit: { fontSize: 28, lineHeight: 34, color: colors.ink },
  disabled: { color: colors.edge },
})
