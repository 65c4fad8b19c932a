import { Platform } from 'react-native'
import { getStorage } from '@/core/settings/storage'
import { links } from '@/platform/links'
import { location } from '@/platform/location'
import { checkLocation } from './locationCheck'

jest.mock('@/platform/location', () => ({
  location: {
    getPermission: jest.fn(),
    requestPermission: jest.fn(),
    areServicesEnabled: jest.fn(),
    getCurrentPosition: jest.fn(),
  },
}))
jest.mock('@/core/settings/storage', () => ({
  getStorage: jest.fn(),
  setStorageText: jest.fn(() => Promise.resolve()),
}))
jest.mock('@/platform/links', () => ({
  links: { openAppSettings: jest.fn(() => Promise.resolve(true)) },
}))

const place = { lat: 22.28, long: 114.16 }
const deniedText = 'Recommendations will be presented based on your location.'
const noPlaceText = 'Unable to get current location.'

type Phone = {
  os?: 'ios' | 'android'
  permission: string
  answer?: string
  wasAsked?: boolean
  isServiceOff?: boolean
  hasNoPosition?: boolean
}

async function check(phone: Phone, showAlert: boolean, wantsSettings = false) {
  jest.replaceProperty(Platform, 'OS', phone.os ?? 'ios')
  const { getPermission, requestPermission, areServicesEnabled, getCurrentPosition } =
    jest.mocked(location)
  getPermission.mockResolvedValue(phone.permission as never)
  requestPermission.mockResolvedValue(phone.answer as never)
  areServicesEnabled.mockResolvedValue(!phone.isServiceOff)
  getCurrentPosition.mockResolvedValue(phone.hasNoPosition ? null : place)
  jest.mocked(getStorage).mockResolvedValue(phone.wasAsked ? 'ASKED' : null)

  const seen: unknown[] = []
  await checkLocation({
    showAlert,
    dialogs: {
      alert: async text => void seen.push(text),
      isConfirmed: async text => {
        seen.push(text)
        return wantsSettings
      },
    },
    getHandlers: () => ({ onLocationFailed: state => seen.push(state) }),
    onLocation: found => seen.push(found),
  })
  return seen
}

test.each<{ phone: Phone; silent: unknown[]; withAlerts?: unknown[] }>([
  { phone: { permission: 'authorizedWhenInUse' }, silent: [place] },
  { phone: { permission: 'notDetermined', answer: 'authorizedWhenInUse' }, silent: [place] },
  { phone: { permission: 'notDetermined', answer: 'denied' }, silent: ['denied'] },
  { phone: { permission: 'denied' }, silent: ['denied'], withAlerts: [deniedText, 'denied'] },
  {
    phone: { permission: 'restricted' },
    silent: ['restricted'],
    withAlerts: ['App is not authorized to use location services.', 'restricted'],
  },
  {
    phone: { permission: 'authorizedWhenInUse', hasNoPosition: true },
    silent: ['authorizedWhenInUse'],
    withAlerts: [noPlaceText, 'authorizedWhenInUse'],
  },
  {
    phone: { os: 'android', permission: 'notDetermined', answer: 'authorizedFine', wasAsked: true },
    silent: ['denied'],
    withAlerts: [deniedText, 'denied'],
  },
  {
    phone: { os: 'android', permission: 'authorizedFine', isServiceOff: true },
    silent: ['denied'],
    withAlerts: [deniedText, 'denied'],
  },
  // An iPhone can be asked repeatedly, and always knows whether location services are on.
  {
    phone: {
      permission: 'notDetermined',
      answer: 'authorizedWhenInUse',
      wasAsked: true,
      isServiceOff: true,
    },
    silent: [place],
  },
])('$phone', async ({ phone, silent, withAlerts = silent }) => {
  expect(await check(phone, false)).toEqual(silent)
  expect(await check(phone, true)).toEqual(withAlerts)
})

test('the way to the settings is no failure, unless there are none', async () => {
  expect(await check({ permission: 'denied' }, true, true)).toEqual([deniedText])
  expect(links.openAppSettings).toHaveBeenCalled()
  jest.mocked(links.openAppSettings).mockResolvedValueOnce(false)
  expect(await check({ permission: 'denied' }, true, true)).toEqual([deniedText, 'denied'])
})

test('a browser’s question that is overlooked holds nothing up, and a later answer still counts', async () => {
  jest.useFakeTimers()
  jest.replaceProperty(Platform, 'OS', 'web')
  let allow = (_state: 'authorizedWhenInUse') => {}
  jest.mocked(location.getPermission).mockResolvedValue('notDetermined')
  jest.mocked(location.requestPermission).mockReturnValue(new Promise(resolve => (allow = resolve)))
  jest.mocked(location.getCurrentPosition).mockResolvedValue(place)
  const seen: unknown[] = []
  const checking = checkLocation({
    showAlert: true,
    dialogs: { alert: jest.fn(), isConfirmed: jest.fn() },
    getHandlers: () => ({ onLocationFailed: state => seen.push(state) }),
    onLocation: found => seen.push(found),
  })
  await jest.advanceTimersByTimeAsync(10_000)
  expect(seen).toEqual(['notDetermined'])
  allow('authorizedWhenInUse')
  await checking
  expect(seen).toEqual(['notDetermined', place])
  jest.useRealTimers()
})
