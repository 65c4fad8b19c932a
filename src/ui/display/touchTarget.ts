import { useState } from 'react'
import type { LayoutChangeEvent, PressableProps } from 'react-native'

/** The smallest size that a finger hits reliably. */
const FINGER = 44

const missing = (size: number) => Math.max(0, (FINGER - size) / 2)

/** Lets a small control react to a finger beside it. Tabs get only more height, as they would overlap. */
export function useTouchTarget({
  role,
  onLayout,
}: PressableProps): Pick<PressableProps, 'hitSlop' | 'onLayout'> {
  // Numbers instead of an object, so that a control that is large enough does not render again.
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
