import { type Credentials, credentials } from '@/platform/credentials'

/** The only place where the app stores a password. Before its use, the system checks the person. */
export const credentialKeychain = {
  savePassword(username: string, password: string): Promise<void> {
    return credentials.save(username, password)
  },
  /** Null if the keychain can't be read. */
  async loadPassword(): Promise<Credentials | null> {
    return credentials.read().catch(() => null)
  },
  async hasPassword(): Promise<boolean> {
    return credentials.hasEntry().catch(() => false)
  },
  clearPassword(): Promise<void> {
    return credentials.remove()
  },
}

export type PhoneNumber = { phonePrefix: string; phone: string }

export const toUsername = ({ phonePrefix, phone }: PhoneNumber) => `${phonePrefix}-${phone}`

export function fromUsername(username: string): PhoneNumber {
  const [phonePrefix = '', phone = ''] = username.split('-')
  return { phonePrefix, phone }
}
