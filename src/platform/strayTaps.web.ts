import type { StrayTaps } from './strayTaps'

/** In milliseconds: the time that a phone needs to show a new screen. */
const CHANGE_TIME = 350
/** In pixels, the largest distance between the two taps of a double tap. */
const REACH = 40
/** In pixels. If the pointer moves further between press and release, it is not a tap. */
const STILL_REACH = 10

let changedAt = -Infinity
let lastPlace = { x: 0, y: 0 }

/** Browsers count the clicks of a mouse, but not always the taps of a finger. */
function endsDoubleTap({ detail, pointerType, clientX, clientY }: PointerEvent) {
  const way = Math.hypot(clientX - lastPlace.x, clientY - lastPlace.y)
  return detail > 1 || (pointerType === 'touch' && way < REACH)
}

const isScreenNew = () => performance.now() - changedAt < CHANGE_TIME

/** Browsers show the next screen at once, and the second tap of a double tap would press what is there. */
function stopStrayTap(event: PointerEvent) {
  const isStray = isScreenNew() && endsDoubleTap(event)
  lastPlace = { x: event.clientX, y: event.clientY }
  if (!isStray) return false
  event.stopPropagation()
  event.preventDefault()
  return true
}

/** The elements under the last press, from the innermost outwards, until its click arrives. */
let pressed: { path: EventTarget[]; x: number; y: number } | undefined
let isDown = false

function notePress(event: PointerEvent) {
  isDown = true
  pressed = { path: event.composedPath(), x: event.clientX, y: event.clientY }
}

/** On phones a press belongs to its control. Browsers send the click to what has covered that meanwhile. */
function returnToControl(event: PointerEvent) {
  const press = pressed
  pressed = undefined
  // Clicks by keyboard or code have no press before them.
  if (!press || event.pointerId < 0) return
  if (Math.hypot(event.clientX - press.x, event.clientY - press.y) > STILL_REACH) return
  const control = press.path.find(target => target instanceof Element && target.isConnected)
  if (!control || (control as Element).contains(event.target as Node)) return
  event.stopPropagation()
  event.preventDefault()
  control.dispatchEvent(new MouseEvent('click', event))
}

function followClick(event: PointerEvent) {
  if (!stopStrayTap(event)) returnToControl(event)
}

/** The second tap would also select text on the next screen. */
function markNoWords(event: MouseEvent) {
  if (isScreenNew() && event.detail > 1) event.preventDefault()
}

const releases = ['pointerup', 'pointercancel']

export const strayTaps: StrayTaps = {
  follow() {
    window.addEventListener('pointerdown', notePress, { capture: true })
    for (const release of releases) window.addEventListener(release, () => (isDown = false))
    window.addEventListener('click', followClick, { capture: true })
    window.addEventListener('mousedown', markNoWords, { capture: true })
  },
  holdBack() {
    changedAt = performance.now()
  },
  afterTap(run) {
    // When a field loses the focus, a finger has already been lifted, but a mouse button has only just been
    // pressed. In both cases the click arrives before the next turn of the event loop.
    if (!isDown) return void setTimeout(run)
    const press = new AbortController()
    const end = () => {
      press.abort()
      setTimeout(run)
    }
    for (const release of releases) window.addEventListener(release, end, { signal: press.signal })
  },
}
