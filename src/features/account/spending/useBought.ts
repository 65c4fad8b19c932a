import { useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import type { Bought } from './bought'

/**
 * What a page shall show over the list of what is the member's: what its route was opened with, until the
 * member leaves the list for another page, tab or segment. The route keeps it, and it never comes back.
 */
export function useBought(given: Bought | undefined, isListOpen: boolean): Bought | undefined {
  const navigation = useNavigation()
  const [left, setLeft] = useState<Bought>()
  useEffect(
    () =>
      navigation.addListener('blur', () => {
        // The order and the filter of its list open over all tabs: who chooses them stays on the page.
        const tabs = navigation.getParent()?.getParent()
        if (tabs?.isFocused() !== false) setLeft(given)
      }),
    [given, navigation],
  )
  useEffect(() => (isListOpen ? () => setLeft(given) : undefined), [given, isListOpen])
  return given === left ? undefined : given
}
