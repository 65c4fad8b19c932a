import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef } from 'react'
import { onTabLeft } from './onTabLeft'

/** The state holds only one such record. If another tab replaces it, the return to this tab restores it. */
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
