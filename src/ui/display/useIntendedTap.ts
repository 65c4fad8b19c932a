import { useRef } from 'react'

/** In milliseconds, the longest time between both taps of a double tap. */
const DOUBLE_TAP = 350
/** In points, the largest distance between them. Neighbours, such as the days of a calendar, are 44 apart. */
const REACH = 24
/** In milliseconds. Nobody can see a new page and tap on it in less time. */
const REACTION = 200

/** What presses a control. Keys and screen readers have no place, or 0 as the `detail`. */
type Press = {
  timeStamp: number
  nativeEvent?: {
    pageX?: number
    pageY?: number
    /** Only on phones. */
    timestamp?: number
    /** Only in browsers, which count the clicks of a mouse, but not always the taps of a finger. */
    detail?: number
    pointerType?: string
  }
}

/** `control` is the one that was tapped, and `state` what it showed then. */
let last = { control: {}, state: '', x: Infinity, y: Infinity, at: -Infinity }
let pageOpenedAt = -Infinity

/**
 * Call this when another page has become visible, or the next row of a list has moved up. Taps while that was awaited
 * were not meant for its controls.
 */
export function notePageChange() {
  const note = () => void (pageOpenedAt = performance.now())
  note()
  // A slow phone takes a while to draw it.
  requestAnimationFrame(note)
}

/**
 * Ignores the second tap of a double tap if the first one has changed what is under the finger: it would press
 * or close what has just opened, or switch back what it has switched. `state` tells a changed control from the
 * same one. A control that stays as it is, such as a plus button, gets every tap.
 */
export function useIntendedTap(onTap: () => void, state = '') {
  const control = useRef(null)
  return (press?: Press) => {
    if (!press || !isStray(press, control, state)) onTap()
  }
}

function isStray({ nativeEvent = {}, timeStamp }: Press, control: object, state: string) {
  const { pageX: x, pageY: y, timestamp: at = timeStamp, detail, pointerType } = nativeEvent
  if (x === undefined || y === undefined || detail === 0) return false
  const isNear = pointerType === 'mouse' ? detail !== 1 : Math.hypot(x - last.x, y - last.y) < REACH
  // The time of the tap itself, on the clock of `performance.now()`: a busy phone passes taps on late.
  const isSoon = at < Math.max(last.at + DOUBLE_TAP, pageOpenedAt + REACTION)
  const isChanged = control !== last.control || state !== last.state
  const isStrayTap = isNear && isSoon && isChanged
  last = isStrayTap ? { ...last, x, y, at } : { control, state, x, y, at }
  return isStrayTap
}
