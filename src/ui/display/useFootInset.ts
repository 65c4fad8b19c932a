import { createContext, useContext } from 'react'
import { useBottomInset } from './insets'
import { useKeyboardHeight } from './useKeyboardHeight'

/**
 * What lies over the foot of a view: the system's own bar, or the tab bar with that; nothing where the
 * screen keeps clear of them, or ends in a foot of its own.
 */
export const FootCover = createContext<'systemBar' | 'tabBar' | 'nothing'>('systemBar')

export const toTabBarHeight = (bottomInset: number) => (bottomInset > 0 ? 65 + bottomInset : 85)

/**
 * How far the foot of the view is covered. What stands there keeps so much free under its buttons, and a
 * list under its last row; on the keyboard they need nothing.
 */
export function useFootInset(): number {
  const bottom = useBottomInset()
  const heights = { systemBar: bottom, tabBar: toTabBarHeight(bottom), nothing: 0 }
  return Math.max(0, heights[useContext(FootCover)] - useKeyboardHeight())
}
