import { Dimensions } from 'react-native'

let measured: { window: object; width: number } | undefined

/**
 * In a wide window the app is a column: the page's body. Lists need the width for every card, but reading it
 * makes the browser lay out the whole page, so it is read once for each size of the window.
 */
export function getAppWidth(): number {
  const window = Dimensions.get('window')
  if (measured?.window !== window) measured = { window, width: document.body.clientWidth }
  return measured.width
}
