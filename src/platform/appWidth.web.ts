import { Dimensions } from 'react-native'

let measured: { window: object; width: number } | undefined

/** In a wide window the app is a column. Reading its width is slow, so it is read once for each size. */
export function getAppWidth(): number {
  const window = Dimensions.get('window')
  if (measured?.window !== window) measured = { window, width: document.body.clientWidth }
  return measured.width
}
