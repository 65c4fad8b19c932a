import { useState, type ReactNode } from 'react'
import { Animated, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { createZoom } from './createZoom'
import type { ZoomRules } from './zoomPlace'

type ZoomViewProps = ZoomRules & {
  style?: StyleProp<ViewStyle>
  /** Of the layer that is zoomed inside the frame, as it lies at zoom 1. */
  layerStyle?: StyleProp<ViewStyle>
  children: ReactNode
}

/**
 * A frame whose content zooms with two fingers or the wheel, and moves with one finger or the mouse.
 * The rules are read once: a new key starts over.
 */
export function ZoomView({ style, layerStyle, children, ...rules }: ZoomViewProps) {
  const [{ panHandlers, transform, setFrame, measureFrame, setLayer }] = useState(() =>
    createZoom(rules),
  )
  return (
    <View {...panHandlers} ref={setFrame} onLayout={measureFrame} style={[styles.frame, style]}>
      <Animated.View
        onLayout={event => setLayer(event.nativeEvent.layout)}
        style={[layerStyle, { transform }]}
      >
        {children}
      </Animated.View>
    </View>
  )
}

// Browsers would take a finger for scrolling, and a pressed mouse for choosing text.
const styles = StyleSheet.create({
  frame: { overflow: 'hidden', touchAction: 'none', userSelect: 'none' } as ViewStyle,
})
