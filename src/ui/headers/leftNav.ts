/** The action of a header's left button: a function that goes back, or one that returns such a function. */
export type LeftNav = () => void | (() => void)

export function pressLeftNav(onPressLeftNav: LeftNav | undefined) {
  const goBack = onPressLeftNav?.()
  if (typeof goBack === 'function') goBack()
}
