import * as SecureStore from 'expo-secure-store'

export type Credentials = { username: string; password: string }

export type CredentialStore = {
  /** Replaces what was there. */
  save(username: string, password: string): Promise<void>
  /** Shows no prompt: whoever logs somebody in with it asks `biometrics` first. */
  read(): Promise<Credentials | null>
  hasEntry(): Promise<boolean>
  remove(): Promise<void>
}

const ENTRY = 'credentials'

// The entry isn't bound to the sensor itself: Android would then ask for the finger at each write as
// well, and lose the entry with every new finger.
const options = { keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY }

/** The one name and password that the device's keychain holds for the app. */
export const credentials: CredentialStore = {
  save(username, password) {
    return SecureStore.setItemAsync(ENTRY, JSON.stringify({ username, password }), options)
  },
  async read() {
    const entry = await SecureStore.getItemAsync(ENTRY, options)
    return entry === null ? null : (JSON.parse(entry) as Credentials)
  },
  hasEntry: async () => (await SecureStore.getItemAsync(ENTRY, options)) !== null,
  remove: () => SecureStore.deleteItemAsync(ENTRY, options),
}
