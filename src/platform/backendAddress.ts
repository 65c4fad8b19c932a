import Constants from 'expo-constants'

/**
 * The address of the stand-in back ends as this device reaches it: on a phone the machine that
 * serves the app's code, which is the one where the back ends run.
 */
export function findBackend(port: string): string {
  const host = Constants.expoConfig?.hostUri?.split(':')[0] ?? 'localhost'
  return `http://${host}:${port}`
}
