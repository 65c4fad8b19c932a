import { useContext } from 'react'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'

/** The height of the system's own bar at the bottom of the screen; 0 if nothing measures it. */
export function useBottomInset(): number {
  return useContext(SafeAreaInsetsContext)?.bottom ?? 0
}

/** The height of the status bar or a notch at the top of the screen; 0 if nothing measures it. */
export function useTopInset(): number {
  return useContext(SafeAreaInsetsContext)?.top ?? 0
}
