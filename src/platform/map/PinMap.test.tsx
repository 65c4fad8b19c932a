import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Platform, Text } from 'react-native'
import { writtenSettings } from '../buildExtra'
import { canShowMap, PinMap } from './PinMap'

// The part of the library that is built into the app.
jest.mock('react-native-maps/src/specs/NativeAirMapsModule', () => ({}))

const place = { latitude: 22.28, longitude: 114.18 }

test.each([
  { system: 'android', key: '', isShown: false },
  { system: 'android', key: 'key', isShown: true },
  { system: 'ios', key: '', isShown: true },
] as const)('there is a map on $system with the key "$key": $isShown', one => {
  jest.replaceProperty(Platform, 'OS', one.system)
  writtenSettings.GOOGLE_MAPS_ANDROID_KEY = one.key
  expect(canShowMap()).toBe(one.isShown)
})

test.each(['android', 'ios'] as const)('a callout shows what it holds on %s', async system => {
  jest.replaceProperty(Platform, 'OS', system)
  const callout = {
    content: <Text>1 Atrium Street</Text>,
    corner: { label: 'Direction', picture: <Text>turn</Text>, onPress: jest.fn() },
  }
  render(
    <PinMap
      region={{ ...place, latitudeDelta: 0.02, longitudeDelta: 0.02 }}
      pins={[{ ...place, id: 1, label: 'Atrium', picture: <Text>42</Text>, callout }]}
      zoomLabels={{ in: 'Zoom in', out: 'Zoom out' }}
      onPinPress={jest.fn()}
      onReady={jest.fn()}
    />,
  )
  await act(() => new Promise(setImmediate))
  fireEvent(screen.root, 'mapReady')
  expect(JSON.stringify(screen.toJSON())).toContain(`"coordinate":${JSON.stringify(place)}`)
  for (const text of ['42', '1 Atrium Street', 'turn']) {
    expect(screen.getByText(text)).toBeOnTheScreen()
  }
})
