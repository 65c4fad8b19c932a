import { createContext, useContext, useEffect, useState } from 'react'
import { Keyboard, Platform } from 'react-native'
import { useBottomInset } from './insets'

/**
 * What lies over the foot of a view: the system's own bar, or the tab bar with that; nothing where the
 * screen keeps clear of them, or ends in a foot of its own.
 */
export const FootCover = createContext<'systemBar' | 'tabBar' | 'nothing'>('systemBar')

export const toTabBarHeight = (bottomInset: number) => (bottomInset > 0 ? 65 + bottomInset : 85)

// An iPhone tells early enough to move along with the keyboard.
const [willShow, willHide] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const)

/**
 * How far the foot of the view is covered. What stands there keeps so much free under its buttons, and a
 * list under its last row; on the keyboard they need nothing.
 */
export function useFootInset(): number {
  const bottom = useBottomInset()
  const cover = useContext(FootCover)
  const [isOnKeyboard, setIsOnKeyboard] = useState(false)
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener(willShow, () => setIsOnKeyboard(true)),
      Keyboard.addListener(willHide, () => setIsOnKeyboard(false)),
    ]
    return () => subscriptions.forEach(subscription => subscription.remove())
  }, [])
  if (isOnKeyboard || cover === 'nothing') return 0
  return cover === 'tabBar' ? toTabBarHeight(bottom) : bottom
}
