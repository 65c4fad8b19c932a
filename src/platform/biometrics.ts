import * as LocalAuthentication from 'expo-local-authentication'
import { Platform } from 'react-native'
import {
  BIOMETRY_NOT_AVAILABLE,
  BIOMETRY_NOT_ENROLLED,
  BiometricError,
  type BiometricErrorCode,
} from './biometricError'

type BiometryType = 'FaceID' | 'TouchID' | 'Fingerprint'

export type Biometrics = {
  /**
   * What the device checks. Fails with a `BiometricError` where it can't check anybody: `NOT_AVAILABLE`
   * without a sensor, and `NOT_ENROLLED` where its settings can help.
   */
  getType(): Promise<BiometryType>
  /**
   * Has the system check the person, without falling back to the device's passcode. Fails with a
   * `BiometricError`.
   */
  authenticate(reason: string, cancelLabel: string): Promise<void>
}

const codes: Partial<Record<LocalAuthentication.LocalAuthenticationError, BiometricErrorCode>> = {
  user_cancel: 'USER_CANCELED',
  system_cancel: 'USER_CANCELED',
  app_cancel: 'USER_CANCELED',
  not_enrolled: BIOMETRY_NOT_ENROLLED,
  not_available: BIOMETRY_NOT_AVAILABLE,
  passcode_not_set: BIOMETRY_NOT_AVAILABLE,
}

export const biometrics: Biometrics = {
  async getType() {
    const types = await LocalAuthentication.supportedAuthenticationTypesAsync()
    // An iPhone says that it has no hardware to an app that may not use it, and yet names its type.
    const hasSensor = types.length > 0 || (await LocalAuthentication.hasHardwareAsync())
    if (!hasSensor) throw new BiometricError(BIOMETRY_NOT_AVAILABLE)
    if (!(await LocalAuthentication.isEnrolledAsync()))
      throw new BiometricError(BIOMETRY_NOT_ENROLLED)
    // Many Android phones know a face as well, but ask for the finger first.
    const { FINGERPRINT, FACIAL_RECOGNITION } = LocalAuthentication.AuthenticationType
    if (types.includes(FACIAL_RECOGNITION) && !types.includes(FINGERPRINT)) return 'FaceID'
    return Platform.OS === 'ios' ? 'TouchID' : 'Fingerprint'
  },
  async authenticate(reason, cancelLabel) {
    const result = await LocalAuthentication.authenticateAsync({
      promptMessage: reason,
      cancelLabel,
      disableDeviceFallback: true,
      fallbackLabel: '',
    })
    if (!result.success) throw new BiometricError(codes[result.error] ?? 'AUTHENTICATION_FAILED')
  },
}
