import { useEffect, useState } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { fadeDuration, useNativeDriver } from '@/ui/display/motion'
import { colors } from '@/ui/theme'

/** Fades from white to the first page, because the splash video ends in white. */
export function FirstPageFade() {
  const [opacity] = useState(() => new Animated.Value(1))
  const [isClear, setIsClear] = useState(false)
  useEffect(() => {
    const clearing = Animated.timing(opacity, {
      toValue: 0,
      duration: fadeDuration,
      useNativeDriver,
    })
    clearing.start(() => setIsClear(true))
    return () => clearing.stop()
  }, [opacity])
  return isClear ? null : <Animated.View style={[styles.white, { opacity }]} />
}

const styles = StyleSheet.create({
  white: {
    ...StyleSheet.absoluteFill,
    backgroundColor: colors.surface,
    pointerEvents: 'none',
  },
})
