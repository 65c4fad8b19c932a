import { StatusBar } from 'expo-status-bar'
import type { ReactNode } from 'react'
import { useIsInFront } from './useIsInFront'

/** Surrounds the app, and shows the clock and the battery in black. */
export const DarkStatusBar = ({ children }: { children: ReactNode }) => (
  <>
    <StatusBar style="dark" />
    {children}
  </>
)

/** Shows them in white while a dark page is visible. */
export function LightStatusBar() {
  return useIsInFront() && <StatusBar style="light" />
}
