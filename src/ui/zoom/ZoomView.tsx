import { useState, type ReactNode } from 'react'
import { Animated, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { createZoom } from './createZoom'
import type { ZoomRules } from './zoomPlace'

type ZoomViewProps = ZoomRules & {
  style?: StyleProp<ViewStyle>
  /** The style of the zoomed layer inside the frame, at zoom 1. */
  layerStyle?: StyleProp<ViewStyle>
  children: ReactNode
}

/** Zooms with two fingers or the wheel. The rules are only read at first: use a new key to change them. */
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

// Otherwise browsers would scroll the page with the finger, and select text with the mouse.
const styles = StyleSheet.create({
  frame: { overflow: 'hidden', touchAction: 'none', userSelect: 'none' } as ViewStyle,
})
