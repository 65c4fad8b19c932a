import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef } from 'react'
import { onTabLeft } from './onTabLeft'

/**
 * For a page whose record stands in the state, which holds only one, such as the offer opened last. The same
 * page in another tab replaces it there, so it is restored when the shopper comes back to this tab.
 */
export function useOwnRecord<Value>(held: Value | undefined, restore: (left: Value) => void) {
  const navigation = useNavigation()
  const left = useRef<Value>(undefined)
  const leave = useEffectEvent(() => void (left.current = held))
  const comeBack = useEffectEvent(() => {
    if (left.current !== undefined && left.current !== held) restore(left.current)
    left.current = undefined
  })
  useEffect(() => {
    const ends = [
      onTabLeft(navigation, () => leave()),
      navigation.getParent()?.addListener('focus', () => comeBack()),
    ]
    return () => ends.forEach(end => end?.())
  }, [navigation])
}
