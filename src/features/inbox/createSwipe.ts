import { Animated, PanResponder } from 'react-native'
import { useNativeDriver } from '@/ui/display/motion'

/** A shorter swipe leaves the row as it was. */
const SENSITIVITY = 30
/** Until then a finger may still want to scroll the list, or to tap. */
const FIRST_MOVE = 10

/**
 * Moves a row to the left by a swipe, so far that it uncovers what lies under its right end. `onOpen`
 * learns how to close the row again.
 */
export function createSwipe(width: number, onOpen: (close: () => void) => void) {
  const way = new Animated.Value(0)
  let isOpen = false
  let isMoving = false

  function rest(nextIsOpen: boolean) {
    if (nextIsOpen && !isOpen) onOpen(close)
    isOpen = nextIsOpen
    const toValue = isOpen ? -width : 0
    Animated.timing(way, { toValue, duration: 150, useNativeDriver }).start()
  }

  const close = () => rest(false)

  function letGo(dx: number) {
    rest(Math.abs(dx) < SENSITIVITY ? isOpen : dx < 0)
    // Browsers take the end of the swipe for a click.
    setTimeout(() => (isMoving = false))
  }

  const { panHandlers } = PanResponder.create({
    // The row, which is a button, would else keep the touch.
    onMoveShouldSetPanResponderCapture: (_event, { dx, dy }) =>
      Math.abs(dx) > FIRST_MOVE && Math.abs(dx) > Math.abs(dy),
    onPanResponderGrant: () => (isMoving = true),
    onPanResponderMove: (_event, { dx }) =>
      way.setValue(Math.min(0, Math.max(-width, (isOpen ? -width : 0) + dx))),
    onPanResponderTerminationRequest: () => false,
    onPanResponderRelease: (_event, { dx }) => letGo(dx),
    onPanResponderTerminate: () => letGo(0),
  })

  return {
    panHandlers,
    transform: [{ translateX: way }],
    open: () => rest(true),
    close,
    /** Whether a tap on the row means the swipe: it ends one, or closes the open row. */
    takesTap() {
      if (isMoving) return true
      if (!isOpen) return false
      close()
      return true
    },
  }
}
