import { StyleSheet, View } from 'react-native'
import { Defs, LinearGradient, Path, Rect, Stop, Svg } from '@/ui/display/svg'
import { colors } from '@/ui/theme'

const HEIGHT = 450

/** A full-screen ground: light that falls through a roof from the upper left. */
export function DaylightGround() {
  return (
    <View style={styles.ground} aria-hidden>
      <Svg
        width="100%"
        height={HEIGHT}
        viewBox={`0 0 390 ${HEIGHT}`}
        preserveAspectRatio="xMaxYMin slice"
      >
        <Defs>
          <LinearGradient id="wall" x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor="#F4EBDD" />
            <Stop offset="1" stopColor={colors.ground} />
          </LinearGradient>
          <LinearGradient id="beam" x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor={colors.gold} stopOpacity="0.19" />
            <Stop offset="1" stopColor={colors.gold} stopOpacity="0" />
          </LinearGradient>
        </Defs>
        <Rect width="390" height={HEIGHT} fill="url(#wall)" />
        <Path d="M232 0h102l202 450H434zM376 0h54l202 450h-54z" fill="url(#beam)" />
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({
  ground: { position: 'absolute', inset: 0, overflow: 'hidden', backgroundColor: colors.ground },
})
