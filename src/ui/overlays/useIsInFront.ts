import { NavigationContext } from '@react-navigation/native'
import { useCallback, useContext, useSyncExternalStore } from 'react'

/** Whether the component's screen is visible; always true outside of screens. */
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
