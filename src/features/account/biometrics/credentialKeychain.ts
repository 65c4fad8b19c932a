import { type Credentials, credentials } from '@/platform/credentials'

/**
 * The member's number and password for biometric logins, the only place where the app keeps a
 * password. Before a screen uses them to log in or to redeem, it has the system check the person.
 */
export const credentialKeychain = {
  savePassword(username: string, password: string): Promise<void> {
    return credentials.save(username, password)
  },
  /** Null also for a keychain that cannot be read. */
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
