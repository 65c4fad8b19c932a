import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef } from 'react'
import { onTabLeft } from './onTabLeft'

/**
 * For a page that shows what the state holds one of, such as the offer that was opened last. The same page
 * in another tab puts its own there: whoever comes back finds again what they have left.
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
