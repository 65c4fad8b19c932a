import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef } from 'react'

/** The state holds only one such record. If the same page opens elsewhere and replaces it, the return restores it. */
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
      navigation.addListener('blur', () => leave()),
      navigation.addListener('focus', () => comeBack()),
    ]
    return () => ends.forEach(end => end())
  }, [navigation])
}
