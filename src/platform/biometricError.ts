export type BiometricErrorCode =
  'NOT_AVAILABLE' | 'NOT_ENROLLED' | 'USER_CANCELED' | 'AUTHENTICATION_FAILED'

/** Why nobody was checked. The codes are the same on every platform. */
export class BiometricError extends Error {
  constructor(readonly code: BiometricErrorCode) {
    super(`Biometric check: ${code}`)
  }
}
