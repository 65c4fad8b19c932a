import { getStorage, removeStorage, setStorageText } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { keyValueStorage } from '@/platform/keyValueStorage'
import { countBiometricOffer, shouldOfferBiometricLogin } from './biometricOffer'

const { BIOMETRIC_ENABLED, BIOMETRIC_ENABLED_POPUP_COUNT, BIOMETRIC_ENABLED_POPUP_LAST_TIME } =
  storageKeys
const now = new Date(2026, 11, 25)
const lastMonth = String(new Date(2026, 10, 30).getTime())
const lastYear = String(new Date(2025, 11, 1).getTime())

const store = (key: string, text?: string) =>
  text === undefined ? removeStorage(key) : setStorageText(key, text)

test.each([
  { isOffered: true },
  { count: '2', time: lastYear, isOffered: true },
  { count: '3', time: lastYear, isOffered: false },
  { count: '3', time: lastMonth, isOffered: true },
  { count: 'abc', time: lastYear, isOffered: true },
  { enabled: 'false', isOffered: true },
  { enabled: 'true', isOffered: false },
])('enabled $enabled, $count offers: $isOffered', async ({ enabled, count, time, isOffered }) => {
  await store(BIOMETRIC_ENABLED, enabled)
  await store(BIOMETRIC_ENABLED_POPUP_COUNT, count)
  await store(BIOMETRIC_ENABLED_POPUP_LAST_TIME, time)
  expect(await shouldOfferBiometricLogin(now)).toBe(isOffered)
})

test('each offer counts', async () => {
  await removeStorage(BIOMETRIC_ENABLED_POPUP_COUNT)
  await countBiometricOffer(now)
  await countBiometricOffer(now)
  expect(await getStorage(BIOMETRIC_ENABLED_POPUP_COUNT)).toBe('2')
  expect(await getStorage(BIOMETRIC_ENABLED_POPUP_LAST_TIME)).toBe(String(now.getTime()))
})

test('storage that cannot be read offers nothing', async () => {
  jest.spyOn(keyValueStorage, 'getItem').mockRejectedValue(new Error('locked'))
  expect(await shouldOfferBiometricLogin(now)).toBe(false)
})
