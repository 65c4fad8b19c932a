import type { CredentialStore } from './credentials'

/** A stored password may only be used after a biometric check, so browsers store none. */
export const credentials: CredentialStore = {
  save: () => Promise.reject(new Error('A browser keeps no passwords for the app')),
  read: () => Promise.resolve(null),
  hasEntry: () => Promise.resolve(false),
  remove: () => Promise.resolve(),
}
