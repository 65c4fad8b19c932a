// Fingers drag rows of cards and banners by themselves, and in browsers a mouse does it here, in every
// sideways list, whether or not that has brought this file.

/** A mouse that moves less between press and release presses the card under it. */
const PRESS_REACH = 10
/** In milliseconds. A row goes on for so long at the speed with which it was let go. */
const GLIDE = 150
/** By then a row has come to rest. */
const GLIDE_END = 600

type Drag = {
  row: HTMLElement
  /** Of the mouse, when it moved last. */
  x: number
  movedAt: number
  /** In pixels per millisecond. */
  speed: number
  isMoving: boolean
  /** The browser holds it to whole pages, but not while it is dragged. */
  isPaged: boolean
}

let drag: Drag | undefined
let hasDragged = false

/** Whether a mouse holds a row, which must not move by itself meanwhile. */
export const isRowHeld = () => drag !== undefined

function findRow(element: Element | null): HTMLElement | undefined {
  if (!element || element.matches('input, textarea')) return undefined
  const isRow =
    element.scrollWidth > element.clientWidth &&
    /auto|scroll/.test(getComputedStyle(element).overflowX)
  return isRow ? (element as HTMLElement) : findRow(element.parentElement)
}

function press({ pointerType, button, target, clientX, timeStamp }: PointerEvent) {
  hasDragged = false
  const row = pointerType === 'mouse' && button === 0 ? findRow(target as Element) : undefined
  drag = row && { row, x: clientX, movedAt: timeStamp, speed: 0, isMoving: false, isPaged: false }
}

function move(event: PointerEvent) {
  if (!drag) return
  // A menu or a page in a frame may have kept the release to itself.
  if (event.buttons === 0) return release(event)
  const { clientX, timeStamp, pointerId } = event
  const way = clientX - drag.x
  if (drag.isMoving) {
    drag.row.scrollLeft -= way
    drag.speed = way / Math.max(1, timeStamp - drag.movedAt)
  } else {
    if (Math.abs(way) < PRESS_REACH) return
    drag.isMoving = true
    drag.row.style.scrollSnapType = ''
    drag.isPaged = getComputedStyle(drag.row).scrollSnapType !== 'none'
    drag.row.style.scrollSnapType = 'none'
    // The row follows a mouse that leaves the window, too.
    drag.row.setPointerCapture(pointerId)
  }
  drag.x = clientX
  drag.movedAt = timeStamp
}

/** The row glides on, and one of whole pages comes to rest on one of them. */
function release({ timeStamp }: PointerEvent) {
  const ended = drag
  drag = undefined
  if (!ended?.isMoving) return
  hasDragged = true
  const { row, movedAt, speed, isPaged } = ended
  const way = timeStamp - movedAt < GLIDE ? speed * GLIDE : 0
  const page = isPaged ? row.clientWidth : 1
  const left = Math.round((row.scrollLeft - way) / page) * page
  const isCalm = matchMedia('(prefers-reduced-motion: reduce)').matches
  // Its `scrollTo` is that of a phone's list.
  row.scroll({ left, behavior: isCalm ? 'instant' : 'smooth' })
  setTimeout(() => {
    if (drag?.row !== row || !drag.isMoving) row.style.scrollSnapType = ''
  }, GLIDE_END)
}

/** A drag opens no card. Keys do: their clicks have no count. */
function stopClick(event: MouseEvent) {
  if (!hasDragged || event.detail === 0) return
  hasDragged = false
  event.stopPropagation()
  event.preventDefault()
}

/** Browsers would drag the picture of a card, or mark its words. */
const keepStill = (event: Event) => drag && event.preventDefault()

window.addEventListener('pointerdown', press, { capture: true })
window.addEventListener('pointermove', move)
window.addEventListener('pointerup', release)
window.addEventListener('pointercancel', release)
window.addEventListener('click', stopClick, { capture: true })
window.addEventListener('dragstart', keepStill)
window.addEventListener('selectstart', keepStill)
