import { useId } from 'react'
import { StyleSheet, View } from 'react-native'
import { Defs, LinearGradient, Path, Stop, Svg } from '@/ui/display/svg'
import { colors } from '@/ui/theme'

/** The golden background of a whole page, with a light effect. */
export function GoldenGround() {
  // Browsers draw nothing if the gradient with this id belongs to a hidden page, so each has its own.
  const beam = useId()
  return (
    <View style={styles.ground} aria-hidden>
      <Svg width="100%" height="100%" viewBox="0 0 390 844" preserveAspectRatio="xMidYMin slice">
        <Defs>
          <LinearGradient id={beam} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor="#FFFFFF" stopOpacity="0.2" />
            <Stop offset="1" stopColor="#FFFFFF" stopOpacity="0" />
          </LinearGradient>
        </Defs>
        <Path d="M56 0h94l258 726h-94zM196 0h42l258 726h-42z" fill={`url(#${beam})`} />
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({
  ground: { position: 'absolute', inset: 0, overflow: 'hidden', backgroundColor: colors.gold },
})
