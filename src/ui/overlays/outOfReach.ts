import type { ViewProps } from 'react-native'

/** For views that are there for the eye alone: no screen reader, finger or key finds what is inside. */
export const outOfReach = {
  'aria-hidden': true,
  importantForAccessibility: 'no-hide-descendants',
  // What browsers understand; phones pass it over.
  inert: true,
} as ViewProps
