import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'

/**
 * Whether what a card shows is bookmarked, and what looks that up again once the card has changed it.
 * The page that the card opens has a bookmark button, too: coming back from there looks it up as well.
 */
export function useTileBookmark<Id>(hasBookmark: (id: Id) => boolean, id: Id) {
  const [isBookmarked, setIsBookmarked] = useState(() => hasBookmark(id))
  const lookUp = useCallback(() => setIsBookmarked(hasBookmark(id)), [hasBookmark, id])
  useFocusEffect(lookUp)
  return [isBookmarked, lookUp] as const
}
