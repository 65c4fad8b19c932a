import { type ReactElement, useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet, View } from 'react-native'
import { useNativeDriver } from '@/ui/display/motion'

type StackedCardsProps = {
  /** Each card is 60 high. */
  data: readonly ReactElement[]
  /** Shows all cards in full, below each other. */
  isOpen: boolean
}

const CARD_HEIGHT = 60
/** The visible part of each further card in a closed stack. */
const SEPARATION = 5
const GAP = 10

/** The space for the open stack is always there, so that nothing below moves. */
export function StackedCards({ data, isOpen }: StackedCardsProps) {
  const [openness] = useState(() => new Animated.Value(0))
  useEffect(() => {
    if (!isOpen) return openness.setValue(0)
    const easing = Easing.inOut(Easing.ease)
    const opening = Animated.timing(openness, {
      toValue: 1,
      duration: 300,
      easing,
      useNativeDriver,
    })
    opening.start()
    return () => opening.stop()
  }, [isOpen, openness])

  const height = data.length * (CARD_HEIGHT + GAP) - GAP
  return (
    <View style={[styles.stack, { height }]}>
      {data.map((card, place) => {
        const outputRange = [place * SEPARATION, place * (CARD_HEIGHT + GAP)]
        const translateY = openness.interpolate({ inputRange: [0, 1], outputRange })
        const zIndex = data.length - place
        return (
          <Animated.View key={place} style={[styles.card, { zIndex, transform: [{ translateY }] }]}>
            {card}
          </Animated.View>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  stack: { marginHorizontal: 16 },
  card: { position: 'absolute', left: 0, right: 0 },
})
