/** What tells a page's name: its heading, the chosen one of its tabs, or the web page that it holds. */
const TITLES = 'h1, h2, h3, [role="tab"][aria-selected="true"], iframe'

/** Milliseconds without a change, so that a page which is still being built is not measured for each part. */
const STILL_TIME = 100

const isReachable = (element: Element) =>
  element.getClientRects().length > 0 && !element.closest('[inert], [aria-hidden="true"]')

const findReachable = (page: Element, selector: string, matches = (_found: HTMLElement) => true) =>
  [...page.querySelectorAll<HTMLElement>(selector)].find(
    element => matches(element) && isReachable(element),
  )

const getName = (control: Element) => control.ariaLabel ?? control.textContent

/** What was last pressed on each page. */
const lastPressed = new WeakMap<Element, { control: HTMLElement; name: string | null }>()

export function notePress(page: Element, target: EventTarget) {
  const control = (target as Element).closest<HTMLElement>('a, button')
  // Windows that a page has opened lie outside of it.
  if (control && page.contains(control)) lastPressed.set(page, { control, name: getName(control) })
}

/** Only for those who go by keys is there a ring to see. Some browsers draw one after a tap, too. */
let isByKeys = false
document.addEventListener('pointerdown', () => (isByKeys = false), true)
document.addEventListener('keydown', ({ key }) => (isByKeys ||= key === 'Tab'), true)

function focus(target: HTMLElement) {
  // A heading takes the focus only from code.
  if (target.tabIndex < 0) target.tabIndex = -1
  target.toggleAttribute('data-ringless', !isByKeys)
  target.addEventListener('blur', () => target.removeAttribute('data-ringless'), { once: true })
  target.focus({ preventScroll: true })
}

/**
 * Gives the focus to a page while it is in front, so that screen readers tell of it and keys go on from
 * there: to the control that led away from it, or else to its title. Both may come late, or anew. What has
 * the focus and can still be seen keeps it: something on the page, a window over it, or the tab that was chosen.
 */
export function leadFocus(page: Element) {
  const pressed = lastPressed.get(page)
  let led: HTMLElement | undefined
  let timer: ReturnType<typeof setTimeout> | undefined
  const wait = () => {
    clearTimeout(timer)
    timer = setTimeout(lead, STILL_TIME)
  }
  const changes = new MutationObserver(wait)
  const end = () => {
    clearTimeout(timer)
    changes.disconnect()
  }

  function findPressed() {
    if (!pressed) return undefined
    const { control, name } = pressed
    if (control.isConnected && isReachable(control)) return control
    // A list that was loaded again has drawn it anew.
    return findReachable(page, control.localName, other => getName(other) === name)
  }

  function lead() {
    // One that holds others leaves it to them.
    if (page.querySelector('[data-page]')) return end()
    const { activeElement, body } = document
    const isTaken = activeElement && activeElement !== body && isReachable(activeElement)
    // Where it is nowhere although this had led it, the shopper has put it away.
    if (activeElement !== led && (isTaken || (led && isReachable(led)))) return
    const target = findPressed() ?? findReachable(page, TITLES)
    if (!target || target === activeElement) return
    led = target
    focus(target)
  }

  changes.observe(document.body, { childList: true, subtree: true })
  wait()
  return end
}
