import { StatusBar } from 'expo-status-bar'
import { useIsInFront } from './useIsInFront'

/** Shows the clock and the battery in white as long as a dark page is in front. Elsewhere they are black. */
export function LightStatusBar() {
  return useIsInFront() && <StatusBar style="light" />
}
