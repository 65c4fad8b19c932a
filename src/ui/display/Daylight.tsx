import { useId } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { colors } from '@/ui/theme'
import { Defs, LinearGradient, Path, Stop, Svg } from './svg'

type DaylightProps = {
  /** The beams, in a drawing that is 390 wide and this high. */
  beams?: string
  height?: number
  /** How strong the light is at the top and at the bottom. */
  opacity?: readonly [number, number]
  /** The side that stays in sight where the panel is narrower than the drawing. */
  side?: 'xMin' | 'xMid' | 'xMax'
  style?: StyleProp<ViewStyle>
}

/** A light effect over the panel that contains it, by default for panels in `tint`. */
export function Daylight({
  beams = 'M236 0h36l43 92h-36zM286 0h20l43 92h-20z',
  height = 92,
  opacity = [0.6, 0.2],
  side = 'xMax',
  style,
}: DaylightProps) {
  // Browsers look up the gradient's id in the whole page, where another screen may have the same one.
  const light = useId()
  return (
    <View style={[styles.daylight, style]} aria-hidden>
      <Svg
        width="100%"
        height="100%"
        viewBox={`0 0 390 ${height}`}
        preserveAspectRatio={`${side}YMin slice`}
      >
        <Defs>
          <LinearGradient id={light} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor={colors.surface} stopOpacity={opacity[0]} />
            <Stop offset="1" stopColor={colors.surface} stopOpacity={opacity[1]} />
          </LinearGradient>
        </Defs>
        <Path d={beams} fill={`url(#${light})`} />
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({
  daylight: { position: 'absolute', inset: 0, overflow: 'hidden' },
})
