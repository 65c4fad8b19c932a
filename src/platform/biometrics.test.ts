import * as LocalAuthentication from 'expo-local-authentication'
import { biometrics } from './biometrics'

test.each([
  { hasSensor: false, isEnrolled: false, code: 'NOT_AVAILABLE' },
  { hasSensor: true, isEnrolled: false, code: 'NOT_ENROLLED' },
])('fails with $code', async ({ hasSensor, isEnrolled, code }) => {
  jest.spyOn(LocalAuthentication, 'hasHardwareAsync').mockResolvedValue(hasSensor)
  jest.spyOn(LocalAuthentication, 'isEnrolledAsync').mockResolvedValue(isEnrolled)
  await expect(biometrics.getType()).rejects.toMatchObject({ code })
})

test.each([
  { error: 'user_cancel', code: 'USER_CANCELED' },
  { error: 'lockout', code: 'AUTHENTICATION_FAILED' },
] as const)('a check that ends with $error fails with $code', async ({ error, code }) => {
  jest.spyOn(LocalAuthentication, 'authenticateAsync').mockResolvedValue({ success: false, error })
  await expect(biometrics.authenticate('Log in', 'Cancel')).rejects.toMatchObject({ code })
})
