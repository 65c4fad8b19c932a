import * as Location from 'expo-location'
import { Platform } from 'react-native'
import { location } from './location'

jest.mock('expo-location', () => ({
  Accuracy: {},
  PermissionStatus: { DENIED: 'denied' },
  getForegroundPermissionsAsync: () => Promise.resolve({ status: 'denied' }),
  getCurrentPositionAsync: jest.fn(),
  getLastKnownPositionAsync: jest.fn(),
}))

const place = (latitude: number) =>
  ({ coords: { latitude, longitude: 114 } }) as Location.LocationObject
const never = () => new Promise<never>(() => {})

test.each([
  { now: () => Promise.resolve(place(22)), answer: { lat: 22, long: 114 } },
  { now: never, known: place(21), answer: { lat: 21, long: 114 } },
  { now: never, code: 3 },
  { now: () => Promise.reject(new Error('switched off')), code: 2 },
])('answers $answer or fails with $code', async ({ now, known = null, answer, code }) => {
  jest.mocked(Location.getCurrentPositionAsync).mockImplementation(now)
  jest.mocked(Location.getLastKnownPositionAsync).mockResolvedValue(known)
  const asked = location.getCurrentPosition({ timeout: 10 })
  await (answer
    ? expect(asked).resolves.toEqual(answer)
    : expect(asked).rejects.toMatchObject({ code }))
})

test.each([
  { os: 'ios', permission: 'denied' },
  // It may be a refusal to a former installation, which a backup has brought back.
  { os: 'android', permission: 'notDetermined' },
] as const)('a refusal on $os is $permission', async ({ os, permission }) => {
  jest.replaceProperty(Platform, 'OS', os)
  expect(await location.getPermission()).toBe(permission)
})
