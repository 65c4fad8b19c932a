import { useId } from 'react'
import { StyleSheet, View } from 'react-native'
import { colors } from '@/ui/theme'
import { Defs, LinearGradient, Path, Stop, Svg } from './svg'

/** A light effect over the panel that contains it, for panels in `tint`. */
export function Daylight() {
  // Browsers look up the gradient's id in the whole page, where another screen may have the same one.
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
