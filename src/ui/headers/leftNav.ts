/**
 * What the left button of a header does: the step back itself, or a function that returns it. Both are
 * written, and neither runs before the tap.
 */
export type LeftNav = () => void | (() => void)

export function pressLeftNav(onPressLeftNav: LeftNav | undefined) {
  const goBack = onPressLeftNav?.()
  if (typeof goBack === 'function') goBack()
}
