import { Platform } from 'react-native'

/** For a `ScrollView` or `FlatList` that scrolls sideways. */
export const sideways = {
  horizontal: true,
  showsHorizontalScrollIndicator: false,
  // The tab key goes to the cards. In Firefox it would also stop at the strip itself.
  tabIndex: Platform.OS === 'web' ? -1 : undefined,
} as const
