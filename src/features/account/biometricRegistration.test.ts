import { getStorage } from '@/core/storage'
import { storageKeys } from '@/core/storageKeys'
import { credentials } from '@/platform/credentials'
import { registerBiometricAuthentication } from './biometricRegistration'
import { credentialKeychain, fromUsername, toUsername } from './credentialKeychain'

const number = { phonePrefix: '852', phone: '60000001' }

test('biometric login is on only with an entry behind it', async () => {
  jest.spyOn(credentials, 'save').mockRejectedValueOnce(new Error('no lock screen'))
  expect(await registerBiometricAuthentication(toUsername(number), 'secret')).toBe(false)
  expect(await getStorage(storageKeys.BIOMETRIC_ENABLED)).toBeNull()

  expect(await registerBiometricAuthentication(toUsername(number), 'secret')).toBe(true)
  expect(await getStorage(storageKeys.BIOMETRIC_ENABLED)).toBe('true')
  const entry = await credentialKeychain.loadPassword()
  expect(entry && { ...fromUsername(entry.username), password: entry.password }).toEqual({
    ...number,
    password: 'secret',
  })
})
