export const createBiometrics = () => ({
  isEnrolled: true,
  /** What comes of the check: nothing, or the reason why it fails, such as "user_cancel". */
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
