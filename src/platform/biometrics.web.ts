import { BIOMETRY_NOT_AVAILABLE, BiometricError } from './biometricError'
import type { Biometrics } from './biometrics'

/** Browsers count as phones without a sensor. */
export const biometrics: Biometrics = {
  getType: () => Promise.reject(new BiometricError(BIOMETRY_NOT_AVAILABLE)),
  authenticate: () => Promise.reject(new BiometricError(BIOMETRY_NOT_AVAILABLE)),
}
