import { Platform } from 'react-native'

/** Browsers have no native animation driver, and warn at every animation that asks for one. */
export const useNativeDriver = Platform.OS !== 'web'

export const fadeDuration = 200
export const sheetDuration = 300
