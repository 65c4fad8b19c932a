import type { MemberProfile, SsoSession } from '@/core/member/memberReplies'
import { ssoIV, ssoSecureKey } from '@/core/settings/ssoCipher'

/** The data of a partner's app in its link. */
export type Partner = {
  /** The partner's key for the sign-on service. */
  apiKey: string
  appId: string
  /** The address for the reply. */
  urlSchema: string
}

async function createCipher() {
  const { cbc } = await import('@noble/ciphers/aes')
  return cbc(toBytes(ssoSecureKey), toBytes(ssoIV))
}

const toBytes = (text: string) => new TextEncoder().encode(text)
const toBase64 = (bytes: Uint8Array) => btoa(String.fromCharCode(...bytes))
const fromBase64 = (text: string) => Uint8Array.from(atob(text), letter => letter.charCodeAt(0))

/** Throws for a text that can't come from a partner. */
export async function readPartner(payload: string): Promise<Partner> {
  const cipher = await createCipher()
  const bytes = cipher.decrypt(fromBase64(payload))
  const [apiKey = '', appId = '', urlSchema = ''] = new TextDecoder('utf-8', { fatal: true })
    .decode(bytes)
    .split(',')
  return { apiKey, appId, urlSchema }
}

const encryptReply = async (...fields: [string, string, string, string]) =>
  toBase64((await createCipher()).encrypt(toBytes(fields.join(','))))

export function writeLogin(
  { apiKey }: Partner,
  { phonePrefix, phone }: Pick<MemberProfile, 'phonePrefix' | 'phone'>,
  { memberId, sessionToken }: SsoSession,
): Promise<string> {
  const account = toBase64(toBytes([apiKey, phonePrefix, phone].join(',')))
  return encryptReply('1', account, String(memberId), String(sessionToken))
}

/** Tells a partner that nobody has logged in. */
export const writeRefusal = () => encryptReply('0', '', '', '')
