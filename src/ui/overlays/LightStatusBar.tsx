import { StatusBar } from 'expo-status-bar'
import { useIsInFront } from './useIsInFront'

/** Shows the clock and the battery in white while a dark page is visible. On other pages they are black. */
export function LightStatusBar() {
  return useIsInFront() && <StatusBar style="light" />
}
