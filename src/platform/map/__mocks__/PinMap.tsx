import { useEffect, useEffectEvent, useImperativeHandle, useState } from 'react'
import { Pressable, View } from 'react-native'
import type { PinMapProps } from '../pinMap.types'

export const canShowMap = () => true

/** For tests: the pins without the map, and the callout that is open. */
export function PinMap({ ref, pins, onPinPress, onReady }: PinMapProps) {
  const [openPin, setOpenPin] = useState<number>()
  useImperativeHandle(ref, () => ({ openCallout: setOpenPin }))
  const beReady = useEffectEvent(onReady)
  useEffect(() => beReady(), [])

  function press(id: number) {
    setOpenPin(id)
    onPinPress(id)
  }
  return pins.map(({ id, label, picture, callout }) => (
    <View key={id}>
      <Pressable aria-label={`Pin of ${label}`} onPress={() => press(id)}>
        {picture}
      </Pressable>
      {id === openPin && (
        <View testID="callout">
          <Pressable onPress={callout.onPress}>{callout.content}</Pressable>
          <Pressable aria-label={callout.corner.label} onPress={callout.corner.onPress} />
        </View>
      )}
    </View>
  ))
}
