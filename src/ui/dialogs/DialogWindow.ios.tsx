import { useEffect, useState } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { FullWindowOverlay } from 'react-native-screens'
import { fadeDuration, useNativeDriver } from '@/ui/display/motion'
import type { DialogWindowProps } from './DialogWindow'

/**
 * An overlay in place of the usual modal window: over a screen or a sheet that is modal itself, iOS
 * refuses to show another one, and the dialog would wait unseen for its answer.
 */
export function DialogWindow({ isOpen, children }: DialogWindowProps) {
  const [opacity] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const toValue = isOpen ? 1 : 0
    const fading = Animated.timing(opacity, { toValue, duration: fadeDuration, useNativeDriver })
    fading.start()
    return () => fading.stop()
  }, [isOpen, opacity])

  if (!children) return null
  return (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal>
      <Animated.View style={[styles.window, { opacity }]} pointerEvents={isOpen ? 'auto' : 'none'}>
        {children}
      </Animated.View>
    </FullWindowOverlay>
  )
}

const styles = StyleSheet.create({ window: { flex: 1 } })
