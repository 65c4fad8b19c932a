import { useEffect, useState } from 'react'
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native'

/** The style of something that turns all the time. */
export function useTurning(duration: number): Animated.WithAnimatedValue<StyleProp<ViewStyle>> {
  const [turn] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const turning = Animated.loop(
      Animated.timing(turn, {
        toValue: 1,
        duration,
        easing: Easing.linear,
        useNativeDriver: true,
        // An animation that counts as an interaction would keep lists from rendering further rows.
        isInteraction: false,
      }),
    )
    turning.start()
    return () => turning.stop()
  }, [turn, duration])
  return {
    transform: [
      { rotate: turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] }) },
    ],
  }
}
