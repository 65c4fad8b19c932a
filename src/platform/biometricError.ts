export const BIOMETRY_NOT_AVAILABLE = 'NOT_AVAILABLE'
export const BIOMETRY_NOT_ENROLLED = 'NOT_ENROLLED'

export type BiometricErrorCode =
  | typeof BIOMETRY_NOT_AVAILABLE
  | typeof BIOMETRY_NOT_ENROLLED
  | 'USER_CANCELED'
  | 'AUTHENTICATION_FAILED'

/** Why the check was not possible. The codes are the same on every platform. */
export class BiometricError extends Error {
  constructor(readonly code: BiometricErrorCode) {
    super(`Biometric check: ${code}`)
  }
}
