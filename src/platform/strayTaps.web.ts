import type { StrayTaps } from './strayTaps'

/** As long as a phone takes to bring in a screen. */
const CHANGE_TIME = 350
/** How far apart the two halves of a finger's double tap may be. */
const REACH = 40

let changedAt = -Infinity
let lastPlace = { x: 0, y: 0 }

/** Browsers count the clicks of a mouse, but not always the taps of a finger. */
function endsDoubleTap({ detail, pointerType, clientX, clientY }: PointerEvent) {
  const way = Math.hypot(clientX - lastPlace.x, clientY - lastPlace.y)
  return detail > 1 || (pointerType === 'touch' && way < REACH)
}

const isScreenNew = () => performance.now() - changedAt < CHANGE_TIME

/**
 * In a browser the next screen is there at once. The second half of a double tap would press what has
 * come under the finger, such as another "back".
 */
function stopStrayTap(event: PointerEvent) {
  const isStray = isScreenNew() && endsDoubleTap(event)
  lastPlace = { x: event.clientX, y: event.clientY }
  if (!isStray) return
  event.stopPropagation()
  event.preventDefault()
}

/** It would also mark the words of the next screen. */
function markNoWords(event: MouseEvent) {
  if (isScreenNew() && event.detail > 1) event.preventDefault()
}

window.addEventListener('click', stopStrayTap, { capture: true })
window.addEventListener('mousedown', markNoWords, { capture: true })

export const strayTaps: StrayTaps = {
  holdBack() {
    changedAt = performance.now()
  },
}
