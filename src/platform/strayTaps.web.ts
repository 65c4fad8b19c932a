import type { StrayTaps } from './strayTaps'

/** In pixels. If the pointer moves further between press and release, it is not a tap. */
const STILL_REACH = 10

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

/** What the last press of the mouse was on. */
let lastTarget: EventTarget | null

/** A double click selects a word, even if its first click was on what the text has replaced. */
function markNoWords(event: MouseEvent) {
  if (event.detail > 1 && event.target !== lastTarget) event.preventDefault()
  lastTarget = event.target
}

const releases = ['pointerup', 'pointercancel']

export const strayTaps: StrayTaps = {
  follow() {
    window.addEventListener('pointerdown', notePress, { capture: true })
    for (const release of releases) window.addEventListener(release, () => (isDown = false))
    window.addEventListener('click', returnToControl, { capture: true })
    window.addEventListener('mousedown', markNoWords, { capture: true })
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
