import { Image, type ImageSourcePropType, StyleSheet } from 'react-native'
import { Touchable } from '@/ui/display/Touchable'
import { radii } from '@/ui/theme'

type CardTypeButtonProps = {
  index: number
  active: boolean
  icon: ImageSourcePropType
  activeIcon: ImageSourcePropType
  /** The text on the pictures, for screen readers. */
  label: string
  onCardPress: (index: number) => void
}

export function CardTypeButton({
  index,
  active,
  icon,
  activeIcon,
  label,
  onCardPress,
}: CardTypeButtonProps) {
  return (
    <Touchable
      role="radio"
      label={label}
      aria-checked={active}
      onPress={() => onCardPress(index)}
      style={styles.button}
    >
      <Image source={active ? activeIcon : icon} style={styles.icon} aria-hidden />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  button: { borderRadius: radii.field },
  icon: { width: 80, height: 55, resizeMode: 'contain' },
})
