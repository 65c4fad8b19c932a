import { useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import type { Bought } from './bought'

/** What the route was opened with, until the member goes to another page, tab or segment. */
export function useBought(given: Bought | undefined, isListOpen: boolean): Bought | undefined {
  const navigation = useNavigation()
  const [left, setLeft] = useState<Bought>()
  useEffect(
    () =>
      navigation.addListener('blur', () => {
        // The pages to sort and filter the list open over all tabs, and do not count as leaving it.
        const tabs = navigation.getParent()?.getParent()
        if (tabs?.isFocused() !== false) setLeft(given)
      }),
    [given, navigation],
  )
  useEffect(() => (isListOpen ? () => setLeft(given) : undefined), [given, isListOpen])
  return given === left ? undefined : given
}
