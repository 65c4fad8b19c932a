// The tree of views that React Native's renderer creates, and which of them are visible.

export type Props = {
  [name: string]: unknown
  accessibilityLabel?: string
  accessibilityState?: { disabled?: boolean }
  placeholder?: string
  statusBarStyle?: string
  text?: string
}

export type View = {
  tag: number
  name: string
  props: Props
  children: View[]
  /** React's own record of the element, which events need. */
  element: Element | null
}

type Element = {
  return: Element | null
  memoizedProps: { route?: { name: string } } | null
  stateNode: { canonical?: { currentProps: Props } } | null
}

/** A visible view and its ancestors, from the root down. */
export type Seen = { view: View; above: View[] }

/** How a journey names a thing: by its text or label, or by a pattern. */
export type What = string | RegExp

export const isText = ({ name }: View) => /^RCT(Virtual)?Text$/.test(name)
export const isScreen = ({ name }: View) => /^RNS(Modal)?Screen$/.test(name)
export const isWindow = ({ name }: View) => /ModalHostView$|^RNSFullWindowOverlay$/.test(name)

/** The props as the app wrote them. */
export const propsOf = ({ element }: View): Props =>
  element?.stateNode?.canonical?.currentProps ?? {}

export const textOf = (view: View): string =>
  view.name === 'RCTRawText' ? (view.props.text ?? '') : view.children.map(textOf).join('')

export function matches(what: What, text: unknown, isPart = false) {
  if (typeof text !== 'string') return false
  if (typeof what !== 'string') return what.test(text)
  return isPart ? text.includes(what) : text.trim() === what
}

const isHidden = ({ props, name }: View) =>
  props.display === 'none' ||
  (name === 'RNSScreen' && props.activityState === 0) ||
  (name.endsWith('ModalHostView') && props.visible === false)

const isSeeThrough = ({ props }: View) => /transparent/i.test(String(props.stackPresentation))

/** In a stack, only the last screen is visible, and any below it that shows through. */
function shownChildren({ name, children }: View): View[] {
  if (name !== 'RNSScreenStack') return children
  const lowest = children.map(child => isScreen(child) && !isSeeThrough(child)).lastIndexOf(true)
  return children.slice(Math.max(lowest, 0))
}

/** A view and its visible descendants, in drawing order. */
export function look(view: View, above: View[] = []): Seen[] {
  if (isHidden(view)) return []
  const parts = shownChildren(view).flatMap(child => look(child, [...above, view]))
  return [{ view, above }, ...parts]
}

/** The route that a view belongs to. */
export function routeOf({ element }: View): string | undefined {
  while (element && !element.memoizedProps?.route?.name) element = element.return
  return element?.memoizedProps?.route?.name
}
