import { WHEN_UNLOCKED_THIS_DEVICE_ONLY } from 'expo-secure-store'
import { keychain } from './keychain'

export type Credentials = { username: string; password: string }

export type CredentialStore = {
  /** Replaces what was there. */
  save(username: string, password: string): Promise<void>
  /** Shows no prompt: call `biometrics` before you log somebody in with it. */
  read(): Promise<Credentials | null>
  hasEntry(): Promise<boolean>
  remove(): Promise<void>
}

const ENTRY = 'credentials'

// The entry is not protected by the sensor itself: Android would then ask for the finger for each write as
// well, and delete the entry whenever a new finger is added.
const storage = keychain({ keychainAccessible: WHEN_UNLOCKED_THIS_DEVICE_ONLY })

/** The one name and password that the device's keychain holds for the app. */
export const credentials: CredentialStore = {
  save: (username, password) => storage.setItem(ENTRY, JSON.stringify({ username, password })),
  async read() {
    const entry = await storage.getItem(ENTRY)
    return entry === null ? null : (JSON.parse(entry) as Credentials)
  },
  hasEntry: async () => (await storage.getItem(ENTRY)) !== null,
  remove: () => storage.removeItem(ENTRY),
}
