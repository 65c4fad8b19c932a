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
  { phone: 'is quick', now: () => Promise.resolve(place(22)), answer: { lat: 22, long: 114 } },
  { phone: 'only knows an old one', now: never, known: place(21), answer: { lat: 21, long: 114 } },
  { phone: 'knows none', now: never, answer: null },
  { phone: 'may not look', now: () => Promise.reject(new Error('denied')), answer: null },
])('the place of a phone that $phone is $answer', async ({ now, known = null, answer }) => {
  jest.mocked(Location.getCurrentPositionAsync).mockImplementation(now)
  jest.mocked(Location.getLastKnownPositionAsync).mockResolvedValue(known)
  expect(await location.getCurrentPosition({ timeout: 10 })).toEqual(answer)
})

test.each([
  { os: 'ios', permission: 'denied' },
  // It may be a refusal to a former installation, which a backup has brought back.
  { os: 'android', permission: 'notDetermined' },
] as const)('a refusal on $os is $permission', async ({ os, permission }) => {
  jest.replaceProperty(Platform, 'OS', os)
  expect(await location.getPermission()).toBe(permission)
})
