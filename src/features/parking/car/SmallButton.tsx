import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { Touchable } from '@/ui/display/Touchable'
import { centredText, colors, radii } from '@/ui/theme'

type SmallButtonProps = { title: string; onPress: () => void; style?: StyleProp<ViewStyle> }

export const SmallButton = ({ title, onPress, style }: SmallButtonProps) => (
  <Touchable onPress={onPress} style={[styles.button, style]} heldStyle={styles.held}>
    <AppText look="body" style={styles.title}>
      {title.toUpperCase()}
    </AppText>
  </Touchable>
)

const styles = StyleSheet.create({
  button: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderWidth: 1.5,
    borderColor: colors.gold,
    borderRadius: radii.round,
    backgroundColor: colors.surface,
  },
  held: { backgroundColor: colors.tint },
  title: { ...centredText, lineHeight: 18, color: colors.goldText },
})
