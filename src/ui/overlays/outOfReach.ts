import type { ViewProps } from 'react-native'

const hidden = {
  'aria-hidden': true,
  // An iPhone's scroll views only know this name.
  accessibilityElementsHidden: true,
  importantForAccessibility: 'no-hide-descendants',
  // For browsers; phones ignore it.
  inert: true,
}

/** For views that are only to be seen while `isSo`: screen readers, fingers and keys ignore what is inside. */
export const outOfReach = (isSo = true) =>
  // Phones leave out views that only affect the layout, and would move all that is inside at each change.
  ({ collapsable: false, ...(isSo && hidden) }) as ViewProps
