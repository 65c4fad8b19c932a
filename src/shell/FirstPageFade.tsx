import { useEffect, useState } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { fadeDuration, useNativeDriver } from '@/ui/display/motion'
import { colors } from '@/ui/theme'

/** White that clears away from the first page, as the splash video has faded to white before it. */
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
