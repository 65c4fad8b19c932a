import { getStorage } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { credentials } from '@/platform/credentials'
import { registerBiometricAuthentication } from './biometricRegistration'
import { credentialKeychain, fromUsername, toUsername } from './credentialKeychain'

const number = { phonePrefix: '852', phone: '60000001' }

async function readEntry() {
  const entry = await credentialKeychain.loadPassword()
  return entry && { ...fromUsername(entry.username), password: entry.password }
}

test('biometric login is on only with an entry behind it', async () => {
  jest.spyOn(credentials, 'save').mockRejectedValueOnce(new Error('no lock screen'))
  expect(await registerBiometricAuthentication(toUsername(number), 'secret')).toBe(false)
  expect(await getStorage(storageKeys.BIOMETRIC_ENABLED)).toBeNull()

  expect(await registerBiometricAuthentication(toUsername(number), 'secret')).toBe(true)
  expect(await getStorage(storageKeys.BIOMETRIC_ENABLED)).toBe('true')
  expect(await readEntry()).toEqual({ ...number, password: 'secret' })
})
