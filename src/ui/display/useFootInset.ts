import { createContext, useContext } from 'react'
import { useBottomInset } from './insets'
import { useKeyboardHeight } from './useKeyboardHeight'

/** What covers the bottom of a view. "nothing" if the screen ends above the bars, or has its own foot. */
export const FootCover = createContext<'systemBar' | 'tabBar' | 'nothing'>('systemBar')

export const toTabBarHeight = (bottomInset: number) => (bottomInset > 0 ? 65 + bottomInset : 85)

/** How far the disc of the member menu rises above the tab bar, including a margin. */
export const DISC_RISE = 30

/**
 * The free space to leave below the buttons or the last row of a view; 0 while the keyboard is open. With
 * `DISC_RISE`, it also ends above the disc.
 */
export function useFootInset(rise = 0): number {
  const bottom = useBottomInset()
  const heights = { systemBar: bottom, tabBar: toTabBarHeight(bottom) + rise, nothing: 0 }
  return Math.max(0, heights[useContext(FootCover)] - useKeyboardHeight())
}
