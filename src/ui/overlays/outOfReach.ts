import type { ViewProps } from 'react-native'

/** For views that are only to be seen: screen readers, fingers and keys ignore what is inside. */
export const outOfReach = {
  'aria-hidden': true,
  importantForAccessibility: 'no-hide-descendants',
  // For browsers; phones ignore it.
  inert: true,
} as ViewProps
