import { useSyncExternalStore } from 'react'
import { Dimensions, Platform } from 'react-native'
import { getAppWidth } from '@/platform/appWidth'

const DEVICE_TYPE_IOS = 'ios'

/** The width of the app, which may be narrower than the window: in a browser it can stand in a column. */
export const getScreenWidth = getAppWidth
export const getScreenHeight = () => Dimensions.get('window').height

function followWindow(redraw: () => void) {
  const subscription = Dimensions.addEventListener('change', redraw)
  return () => subscription.remove()
}

/** `getScreenWidth` for components: they render again when the width changes. */
export const useScreenWidth = () => useSyncExternalStore(followWindow, getScreenWidth)

const newerPhoneHeights = [844, 926, 780]
const firstPhonesWithNotch = ['375x812', '414x896']

/** An iPhone without a home button. */
export function isIPhoneX(): boolean {
  if (Platform.OS !== DEVICE_TYPE_IOS || Platform.isPad || Platform.isTV) return false
  const { width, height } = Dimensions.get('window')
  return newerPhoneHeights.includes(height) || firstPhonesWithNotch.includes(`${width}x${height}`)
}

export function isiPhone12Serial(): boolean {
  return Platform.OS === DEVICE_TYPE_IOS && newerPhoneHeights.includes(getScreenHeight())
}

export const isSafeAreaViewNotSupported =
  Platform.OS === DEVICE_TYPE_IOS && Number.parseInt(Platform.Version, 10) < 11
