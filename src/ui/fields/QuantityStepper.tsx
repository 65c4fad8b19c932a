import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { LiveText } from '@/ui/display/LiveRegion'
import { colors, radii } from '@/ui/theme'
import { StepButton } from './Stepper'

type QuantityStepperProps = {
  /** What is being counted. */
  title?: string
  value: number
  min: number
  max: number
  /** Both are called with the new value, which the parent component keeps. */
  onIncrease: (value: number) => void
  onDecrease: (value: number) => void
  style?: StyleProp<ViewStyle>
}

/** The quantity to buy, beside the price. */
export function QuantityStepper({
  title = i18n.t('txt_quantity'),
  value,
  min,
  max,
  onIncrease,
  onDecrease,
  style,
}: QuantityStepperProps) {
  return (
    <View style={[styles.frame, style]}>
      <StepButton
        icon="minus"
        title={title}
        isDisabled={value <= min}
        onPress={() => onDecrease(value - 1)}
        isBare
      />
      <View style={styles.middle}>
        <AppText look="caption" style={styles.title}>
          {title}
        </AppText>
        <LiveText look="itemHeading" style={styles.value}>
          {value}
        </LiveText>
      </View>
      <StepButton
        icon="plus"
        title={title}
        isDisabled={value >= max}
        onPress={() => onIncrease(value + 1)}
        isBare
      />
    </View>
  )
}

const styles = StyleSheet.create({
  frame: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 4,
    borderWidth: 1,
    borderColor: colors.edge,
    borderRadius: radii.round,
    backgroundColor: colors.surface,
  },
  middle: { flexShrink: 1, alignItems: 'center' },
  title: { textAlign: 'center' },
  value: { fontSize: 20, lineHeight: 24, color: colors.ink },
})
