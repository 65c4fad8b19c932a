import { useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import type { Bought } from './bought'

/**
 * What a page shows above the list of purchases: the parameter of its route, until the member goes to another
 * page, tab or segment. It stays in the route, but is not shown again.
 */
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
