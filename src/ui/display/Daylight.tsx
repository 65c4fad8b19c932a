import { useId } from 'react'
import { StyleSheet, View } from 'react-native'
import { colors } from '@/ui/theme'
import { Defs, LinearGradient, Path, Stop, Svg } from './svg'

/** Light that falls on the panel that holds it, for those on `tint`. */
export function Daylight() {
  // Browsers look for the gradient in the whole page, where the screen below has the same.
  const light = useId()
  return (
    <View style={styles.daylight} aria-hidden>
      <Svg width="100%" height="100%" viewBox="0 0 390 92" preserveAspectRatio="xMaxYMin slice">
        <Defs>
          <LinearGradient id={light} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor={colors.surface} stopOpacity="0.6" />
            <Stop offset="1" stopColor={colors.surface} stopOpacity="0.2" />
          </LinearGradient>
        </Defs>
        <Path d="M236 0h36l43 92h-36zM286 0h20l43 92h-20z" fill={`url(#${light})`} />
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({
  daylight: { position: 'absolute', inset: 0, overflow: 'hidden' },
})
