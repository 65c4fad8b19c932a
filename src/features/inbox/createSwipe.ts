import { Animated, PanResponder } from 'react-native'
import { useNativeDriver } from '@/ui/display/motion'

/** After a shorter swipe, the row returns to its position. */
const SENSITIVITY = 30
/** A shorter movement may still be a tap, or the beginning of scrolling. */
const FIRST_MOVE = 10

/** Moves a row to the left, by the width of the button below it. `onOpen` gets a function that closes it. */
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
    // Browsers report a click at the end of a swipe, which must be ignored.
    setTimeout(() => (isMoving = false))
  }

  const { panHandlers } = PanResponder.create({
    // Otherwise the row, which is a button, would keep the touch.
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
    /** Whether a tap on the row belongs to the swipe: it ends one, or closes the open row. */
    takesTap() {
      if (isMoving) return true
      if (!isOpen) return false
      close()
      return true
    },
  }
}
