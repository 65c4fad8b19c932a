import type { StrayTaps } from './strayTaps'

/** As long as a phone takes to bring in a screen. */
const CHANGE_TIME = 350
/** How far apart the two halves of a finger's double tap may be. */
const REACH = 40
/** Whoever moves further between press and release has changed their mind. */
const STILL_REACH = 10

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
  if (!isStray) return false
  event.stopPropagation()
  event.preventDefault()
  return true
}

/** Where the last press began, from the innermost element outwards, until its click has come. */
let pressed: { path: EventTarget[]; x: number; y: number } | undefined
let isDown = false

function notePress(event: PointerEvent) {
  isDown = true
  pressed = { path: event.composedPath(), x: event.clientX, y: event.clientY }
}

/**
 * On phones a press belongs to the control where it began. A browser gives its click to whatever has
 * come over that meanwhile, the notice that the home page loads for one, or to nobody.
 */
function returnToControl(event: PointerEvent) {
  const press = pressed
  pressed = undefined
  // Keys and code click without a press.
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

/** It would also mark the words of the next screen. */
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
    // A finger has gone up when a field loses the focus, and a mouse has only just come down. The click
    // of either comes before the next turn.
    if (!isDown) return void setTimeout(run)
    const press = new AbortController()
    const end = () => {
      press.abort()
      setTimeout(run)
    }
    for (const release of releases) window.addEventListener(release, end, { signal: press.signal })
  },
}
