import { Dimensions } from 'react-native'

let measured: { window: object; width: number } | undefined

/**
 * A wide window shows the app in a column, which is the page's body. Lists ask for the width with every
 * card, and browsers lay the whole page out before they answer: so they are asked once for each size of
 * the window.
 */
export function getAppWidth(): number {
  const window = Dimensions.get('window')
  if (measured?.window !== window) measured = { window, width: document.body.clientWidth }
  return measured.width
}
