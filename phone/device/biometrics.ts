export const createBiometrics = () => ({
  isEnrolled: true,
  /** Why the check fails, such as "user_cancel"; null if it succeeds. */
  failure: null as string | null,
})

export const biometricAnswers = (biometrics: ReturnType<typeof createBiometrics>) => ({
  expo: {
    ExpoLocalAuthentication: {
      hasHardwareAsync: async () => true,
      isEnrolledAsync: async () => biometrics.isEnrolled,
      supportedAuthenticationTypesAsync: async () => [1],
      authenticateAsync: async () => ({
        success: biometrics.failure === null,
        error: biometrics.failure,
      }),
    },
  },
})
