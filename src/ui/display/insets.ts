import { useContext } from 'react'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'

/** What the system's own bar takes at the foot of the screen; 0 where nobody measures it. */
export function useBottomInset(): number {
  return useContext(SafeAreaInsetsContext)?.bottom ?? 0
}

/** What the status bar or a notch takes at the top of the screen; 0 where nobody measures it. */
export function useTopInset(): number {
  return useContext(SafeAreaInsetsContext)?.top ?? 0
}
