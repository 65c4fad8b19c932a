import { type ReactNode, useEffect, useState } from 'react'
import { Animated, PanResponder, StyleSheet, View, type ViewStyle } from 'react-native'
import { controlLabel } from '@/ui/controlLabels'
import { useNativeDriver } from '@/ui/display/motion'
import { Touchable } from '@/ui/display/Touchable'
import { outOfReach } from '@/ui/overlays/outOfReach'

/** A shorter movement may still be a tap, or the beginning of scrolling. */
const SWIPE = 20
const DURATION = 400

type FlipCardProps = { front: ReactNode; back: ReactNode; style?: ViewStyle }

/** A card with two sides. A swipe turns it over, and so does a tap on its back. */
export function FlipCard({ front, back, style }: FlipCardProps) {
  const [isTurned, setIsTurned] = useState(false)
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_event, { dx, dy }) =>
        Math.abs(dx) > SWIPE && Math.abs(dx) > Math.abs(dy),
      onPanResponderGrant: () => setIsTurned(turned => !turned),
      onPanResponderTerminationRequest: () => false,
    }),
  )
  const [turn] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const toValue = isTurned ? 1 : 0
    const turning = Animated.timing(turn, { toValue, duration: DURATION, useNativeDriver })
    turning.start()
    return () => turning.stop()
  }, [isTurned, turn])

  const renderFace = (face: ReactNode, isShown: boolean, outputRange: [string, string]) => {
    const rotateY = turn.interpolate({ inputRange: [0, 1], outputRange })
    return (
      <Animated.View
        style={[styles.face, { transform: [{ perspective: 1000 }, { rotateY }] }]}
        pointerEvents={isShown ? 'auto' : 'none'}
        {...outOfReach(!isShown)}
      >
        {face}
      </Animated.View>
    )
  }

  return (
    <View style={[styles.card, style]} {...panHandlers}>
      {renderFace(front, !isTurned, ['0deg', '180deg'])}
      {renderFace(
        <Touchable
          label={controlLabel('back')}
          onPress={() => setIsTurned(false)}
          style={styles.whole}
        >
          {back}
        </Touchable>,
        isTurned,
        ['180deg', '360deg'],
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  // Otherwise a browser would use the swipe itself, or select the text under it.
  card: { touchAction: 'pan-y', userSelect: 'none' } as ViewStyle,
  face: { position: 'absolute', inset: 0, backfaceVisibility: 'hidden' },
  whole: { flex: 1 },
})
