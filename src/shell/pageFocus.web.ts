/** The elements that contain a page's name: its heading, the selected tab, or its web page. */
const TITLES = 'h1, h2, h3, [role="tab"][aria-selected="true"], iframe'

/** Milliseconds without a change, so that a page is not checked again for each part that is added. */
const STILL_TIME = 100

const isReachable = (element: Element) =>
  element.getClientRects().length > 0 && !element.closest('[inert], [aria-hidden="true"]')

const findReachable = (page: Element, selector: string, matches = (_found: HTMLElement) => true) =>
  [...page.querySelectorAll<HTMLElement>(selector)].find(
    element => matches(element) && isReachable(element),
  )

const getName = (control: Element) => control.ariaLabel ?? control.textContent

/** For each page, the control that was last pressed there. */
const lastPressed = new WeakMap<Element, { control: HTMLElement; name: string | null }>()

export function notePress(page: Element, target: EventTarget) {
  const control = (target as Element).closest<HTMLElement>('a, button')
  // Dialogs that a page has opened are outside of it and don't count.
  if (control && page.contains(control)) lastPressed.set(page, { control, name: getName(control) })
}

/** Only users of the keyboard need the focus ring, but some browsers also show it after a tap. */
let isByKeys = false
document.addEventListener('pointerdown', () => (isByKeys = false), true)
document.addEventListener('keydown', ({ key }) => (isByKeys ||= key === 'Tab'), true)

function focus(target: HTMLElement) {
  // Makes the heading focusable, but only from code.
  if (target.tabIndex < 0) target.tabIndex = -1
  target.toggleAttribute('data-ringless', !isByKeys)
  target.addEventListener('blur', () => target.removeAttribute('data-ringless'), { once: true })
  target.focus({ preventScroll: true })
}

/**
 * Moves the focus to the visible page: to the control that led away from it, or otherwise to the title, even
 * if these appear late. It stays where it is if it is visible elsewhere, such as in a dialog.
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
    // After a list was loaded again, the control is another element with the same name.
    return findReachable(page, control.localName, other => getName(other) === name)
  }

  function lead() {
    // A page that contains other pages leaves the focus to them.
    if (page.querySelector('[data-page]')) return end()
    const { activeElement, body } = document
    const isTaken = activeElement && activeElement !== body && isReachable(activeElement)
    // If the element that got the focus here is still visible but has lost it, the user has removed it.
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
