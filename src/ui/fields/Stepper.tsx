import { StyleSheet, View } from 'react-native'
import { controlLabel } from '@/ui/controlLabels'
import { Icon } from '@/ui/display/Icon'
import { LiveText } from '@/ui/display/LiveRegion'
import { roundTarget, Touchable } from '@/ui/display/Touchable'
import { colors } from '@/ui/theme'

type StepperProps = {
  value: number
  onChange: (value: number) => void
  min?: number
  max?: number
  /** What is being counted, for screen readers. */
  label?: string
}

/** A number with a minus and a plus button, which are disabled at `min` and `max`. */
export function Stepper({ value, onChange, min = 0, max = Infinity, label = '' }: StepperProps) {
  return (
    <View style={styles.row}>
      <StepButton
        icon="minus"
        title={label}
        isDisabled={value <= min}
        onPress={() => onChange(value - 1)}
      />
      <LiveText look="itemHeading" style={styles.value}>
        {value}
      </LiveText>
      <StepButton
        icon="plus"
        title={label}
        isDisabled={value >= max}
        onPress={() => onChange(value + 1)}
      />
    </View>
  )
}

type StepButtonProps = {
  icon: 'minus' | 'plus'
  /** What is being counted. */
  title: string
  isDisabled: boolean
  onPress: () => void
  /** Leaves out the ring around the button. */
  isBare?: boolean
}

export function StepButton({ icon, title, isDisabled, onPress, isBare = false }: StepButtonProps) {
  const step = controlLabel(icon === 'plus' ? 'increase' : 'decrease')
  return (
    <Touchable
      label={`${step} ${title}`.trim()}
      disabled={isDisabled}
      onPress={onPress}
      style={[roundTarget, !isBare && styles.ring, !isBare && isDisabled && styles.disabled]}
    >
      <Icon name={icon} size={20} color={isDisabled ? colors.edge : colors.brown} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  value: { minWidth: 20, textAlign: 'center', color: colors.ink },
  ring: {
    borderWidth: 1.5,
    borderColor: colors.gold,
    backgroundColor: colors.surface,
  },
  disabled: { borderColor: colors.disabled },
})
