import { useEffect, useState } from 'react'
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native'

/** The style of something that turns for as long as it is there. */
export function useTurning(duration: number): Animated.WithAnimatedValue<StyleProp<ViewStyle>> {
  const [turn] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const turning = Animated.loop(
      Animated.timing(turn, {
        toValue: 1,
        duration,
        easing: Easing.linear,
        useNativeDriver: true,
        // Lists draw further rows only while nothing moves that calls itself an interaction.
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
