import { createContext, useContext, useEffect, useState } from 'react'
import { Keyboard, Platform } from 'react-native'
import { useBottomInset } from './insets'

/** True in the screens over whose foot the tab bar lies. */
export const TabBarContext = createContext(false)

export const toTabBarHeight = (bottomInset: number) => (bottomInset > 0 ? 65 + bottomInset : 85)

// An iPhone tells early enough to move along with the keyboard.
const [willShow, willHide] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const)

/**
 * How far the tab bar or the system's own bar covers the foot of the screen. What stands there keeps so
 * much free under its buttons; on the keyboard it needs nothing.
 */
export function useFootInset(): number {
  const bottom = useBottomInset()
  const hasTabBar = useContext(TabBarContext)
  const [isOnKeyboard, setIsOnKeyboard] = useState(false)
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener(willShow, () => setIsOnKeyboard(true)),
      Keyboard.addListener(willHide, () => setIsOnKeyboard(false)),
    ]
    return () => subscriptions.forEach(subscription => subscription.remove())
  }, [])
  if (isOnKeyboard) return 0
  return hasTabBar ? toTabBarHeight(bottom) : bottom
}
