import { createContext, useContext } from 'react'
import { useBottomInset } from './insets'
import { useKeyboardHeight } from './useKeyboardHeight'

/**
 * What covers the bottom of a view: the system's own bar, or the tab bar together with it. "nothing" if the
 * screen ends above them, or has its own foot.
 */
export const FootCover = createContext<'systemBar' | 'tabBar' | 'nothing'>('systemBar')

export const toTabBarHeight = (bottomInset: number) => (bottomInset > 0 ? 65 + bottomInset : 85)

/**
 * How much of the view's bottom is covered. Use it as free space below the buttons there, or below the last
 * row of a list. It is 0 while the keyboard is open.
 */
export function useFootInset(): number {
  const bottom = useBottomInset()
  const heights = { systemBar: bottom, tabBar: toTabBarHeight(bottom), nothing: 0 }
  return Math.max(0, heights[useContext(FootCover)] - useKeyboardHeight())
}
