import { Platform } from 'react-native'

/** Browsers have no native animation driver, and log a warning for every animation that asks for it. */
export const useNativeDriver = Platform.OS !== 'web'

export const fadeDuration = 200
export const sheetDuration = 300
