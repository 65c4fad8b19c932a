import { NavigationContext } from '@react-navigation/native'
import { useCallback, useContext, useSyncExternalStore } from 'react'

/** Whether the screen that holds the component is in front; outside of all screens it always is. */
export function useIsInFront() {
  const navigation = useContext(NavigationContext)
  const subscribe = useCallback(
    (listener: () => void) => {
      const ends = [
        navigation?.addListener('focus', listener),
        navigation?.addListener('blur', listener),
      ]
      return () => ends.forEach(end => end?.())
    },
    [navigation],
  )
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true)
}
