import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'

/** The bookmark of a tile, which the page that it opens can change, too. */
export function useTileBookmark<Id>(
  hasBookmark: (id: Id) => boolean,
  id: Id,
  toggle: () => Promise<void>,
) {
  const [isBookmarked, setIsBookmarked] = useState(() => hasBookmark(id))
  const lookUp = useCallback(() => setIsBookmarked(hasBookmark(id)), [hasBookmark, id])
  useFocusEffect(lookUp)
  return { isBookmarked, onBookmark: () => void toggle().then(lookUp) }
}
