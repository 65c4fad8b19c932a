import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'

/**
 * Loads the list of a tab when it opens, when other malls are `shown`, and when its screen is back in
 * front: an offer's page changes bookmarks, and the sort-and-filter screen changes what to ask for.
 */
export function useLoadInFront(load: () => void, shown: string) {
  const isInFront = useIsFocused()
  const loadShown = useEffectEvent(load)
  useEffect(() => {
    if (isInFront) loadShown()
  }, [isInFront, shown])
}
