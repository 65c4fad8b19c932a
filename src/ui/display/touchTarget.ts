import { useState } from 'react'
import type { LayoutChangeEvent, PressableProps } from 'react-native'

/** The smallest that a finger hits with certainty. */
const FINGER = 44

const missing = (size: number) => Math.max(0, (FINGER - size) / 2)

/**
 * Lets a small control answer to a finger that comes down beside it. Tabs stand side by side, where none
 * may take the taps of the next one.
 */
export function useTouchTarget({
  role,
  onLayout,
}: PressableProps): Pick<PressableProps, 'hitSlop' | 'onLayout'> {
  // Numbers, so that a control which is large enough is not drawn again.
  const [beside, setBeside] = useState(0)
  const [above, setAbove] = useState(0)
  return {
    hitSlop: { left: beside, right: beside, top: above, bottom: above },
    onLayout(event: LayoutChangeEvent) {
      const { width, height } = event.nativeEvent.layout
      setBeside(role === 'tab' ? 0 : missing(width))
      setAbove(missing(height))
      onLayout?.(event)
    },
  }
}
