import { Dimensions, Platform } from 'react-native'

export const getScreenWidth = () => Dimensions.get('window').width
export const getScreenHeight = () => Dimensions.get('window').height

const newerPhoneHeights = [844, 926, 780]
const firstPhonesWithNotch = ['375x812', '414x896']

/** An iPhone without a home button. */
export function isIPhoneX(): boolean {
  if (Platform.OS !== 'ios' || Platform.isPad || Platform.isTV) return false
  const { width, height } = Dimensions.get('window')
  return newerPhoneHeights.includes(height) || firstPhonesWithNotch.includes(`${width}x${height}`)
}

export function isiPhone12Serial(): boolean {
  return Platform.OS === 'ios' && newerPhoneHeights.includes(getScreenHeight())
}

export const isSafeAreaViewNotSupported =
  Platform.OS === 'ios' && Number.parseInt(Platform.Version, 10) < 11
