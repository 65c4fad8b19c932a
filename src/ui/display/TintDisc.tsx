import { StyleSheet, View } from 'react-native'
import { colors } from '@/ui/theme'
import { Icon } from './Icon'
import type { IconName } from './iconPaths'
import { Defs, LinearGradient, Path, Stop, Svg } from './svg'

export const DISC_SIZE = 96

/** The icon of an empty or failed view, in the daylight that falls on all of the app's pictures. */
export function TintDisc({ icon }: { icon: IconName }) {
  return (
    <View style={styles.disc} aria-hidden>
      <Svg width={DISC_SIZE} height={DISC_SIZE} viewBox="0 0 96 96" style={styles.light}>
        <Defs>
          <LinearGradient id="discLight" x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0.4" stopColor={colors.surface} stopOpacity="0.5" />
            <Stop offset="1" stopColor={colors.surface} stopOpacity="0" />
          </LinearGradient>
        </Defs>
        <Path d="M6.4-8h27.2l52.8 112H59.2zM44.8-8h14.4L112 104H97.6z" fill="url(#discLight)" />
      </Svg>
      <Icon name={icon} size={46} lineWidth={1.1} color={colors.brown} />
    </View>
  )
}

const styles = StyleSheet.create({
  disc: {
    width: DISC_SIZE,
    height: DISC_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: DISC_SIZE / 2,
    backgroundColor: colors.tint,
  },
  light: { position: 'absolute' },
})
