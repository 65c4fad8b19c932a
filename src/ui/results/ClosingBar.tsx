import { StyleSheet } from 'react-native'
import { controlLabel } from '@/ui/controlLabels'
import { Icon } from '@/ui/display/Icon'
import { innerFocusRing, Touchable } from '@/ui/display/Touchable'
import { useFootInset } from '@/ui/display/useFootInset'
import { colors } from '@/ui/theme'

/** A bar at the bottom of a page that covers others; a tap anywhere on it closes the page. */
export function ClosingBar({ onPress }: { onPress: () => void }) {
  const inset = useFootInset()
  return (
    <Touchable
      label={controlLabel('close')}
      onPress={onPress}
      style={[styles.bar, { minHeight: 60 + inset, paddingBottom: inset }]}
      heldStyle={styles.heldBar}
    >
      <Icon name="close" size={20} color={colors.surface} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  bar: {
    ...innerFocusRing,
    alignItems: 'center',
    justifyContent: 'center',
    outlineColor: colors.surface,
    backgroundColor: '#6B645B',
  },
  heldBar: { backgroundColor: '#575149' },
})
