import * as Location from 'expo-location'
import { location } from './location'

jest.mock('expo-location', () => ({
  Accuracy: {},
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
