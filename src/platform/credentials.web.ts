import type { CredentialStore } from './credentials'

/** Without a biometric check nobody may use a stored password, so a browser stores none. */
export const credentials: CredentialStore = {
  save: () => Promise.reject(new Error('A browser keeps no passwords for the app')),
  read: () => Promise.resolve(null),
  hasEntry: () => Promise.resolve(false),
  remove: () => Promise.resolve(),
}
