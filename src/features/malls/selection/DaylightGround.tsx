import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { useScreenWidth } from '@/core/screen'
import { Defs, LinearGradient, Mask, Path, Rect, Stop, Svg } from '@/ui/display/svg'
import { colors } from '@/ui/theme'

const WIDTH = 390
const HEIGHT = 450

/** A background for the full screen: light that falls through a roof from the upper left. */
export const DaylightGround = memo(function DaylightGround() {
  return (
    <View style={[styles.whole, styles.ground]} aria-hidden>
      <Daylight />
    </View>
  )
})

/** The upper edge of the background, shown again over the scrolling content, which fades out below it. */
export function DaylightFade({ height }: { height: number }) {
  const scale = Math.max(1, useScreenWidth() / WIDTH)
  return (
    <View style={styles.whole} aria-hidden>
      <Daylight end={height / scale} />
    </View>
  )
}

const FADE = 16

function Daylight({ end }: { end?: number }) {
  const mask = end === undefined ? undefined : 'url(#upperEdge)'
  return (
    <Svg
      width="100%"
      height={HEIGHT}
      viewBox={`0 0 ${WIDTH} ${HEIGHT}`}
      preserveAspectRatio="xMaxYMin slice"
    >
      <Defs>
        {end !== undefined && (
          <>
            <LinearGradient
              id="fade"
              x1="0"
              y1={end - FADE}
              x2="0"
              y2={end}
              gradientUnits="userSpaceOnUse"
            >
              <Stop offset="0" stopColor="#FFFFFF" />
              <Stop offset="1" stopColor="#FFFFFF" stopOpacity="0" />
            </LinearGradient>
            <Mask
              id="upperEdge"
              maskUnits="userSpaceOnUse"
              x="0"
              y="0"
              width={WIDTH}
              height={HEIGHT}
            >
              <Rect width={WIDTH} height={HEIGHT} fill="url(#fade)" />
            </Mask>
          </>
        )}
        <LinearGradient id="wall" x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor="#F4EBDD" />
          <Stop offset="1" stopColor={colors.ground} />
        </LinearGradient>
        <LinearGradient id="beam" x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={colors.gold} stopOpacity="0.19" />
          <Stop offset="1" stopColor={colors.gold} stopOpacity="0" />
        </LinearGradient>
      </Defs>
      <Rect width={WIDTH} height={HEIGHT} fill="url(#wall)" mask={mask} />
      <Path d="M232 0h102l202 450H434zM376 0h54l202 450h-54z" fill="url(#beam)" mask={mask} />
    </Svg>
  )
}

const styles = StyleSheet.create({
  whole: { position: 'absolute', inset: 0, overflow: 'hidden', pointerEvents: 'none' },
  ground: { backgroundColor: colors.ground },
})
