import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef } from 'react'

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
    const tab = navigation.getParent()
    const ends = [
      // What opens over all tabs leads back to the page, or brings another record to it.
      tab?.addListener('blur', () => tab.getParent()?.isFocused() !== false && leave()),
      tab?.addListener('focus', () => comeBack()),
    ]
    return () => ends.forEach(end => end?.())
  }, [navigation])
}
