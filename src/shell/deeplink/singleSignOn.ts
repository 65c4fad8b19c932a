import { cbc } from '@noble/ciphers/aes'
import { bytesToUtf8, utf8ToBytes } from '@noble/ciphers/utils'
import { NavigationService } from '@/core/navigation'
import { getUserLogin } from '@/core/session/session'
import { ssoIV, ssoSecureKey } from '@/core/ssoCipher'

const fromBase64 = (text: string) => Uint8Array.from(atob(text), letter => letter.charCodeAt(0))

/** What a partner app says of itself. Fails for a text that no partner can have sent. */
function readPartner(payload: string) {
  const cipher = cbc(utf8ToBytes(ssoSecureKey), utf8ToBytes(ssoIV))
  const [apiKey, appId, urlSchema] = bytesToUtf8(cipher.decrypt(fromBase64(payload))).split(',')
  if (!apiKey || !appId || !urlSchema) throw new Error('The partner does not say who it is.')
  return { apiKey, appId, urlSchema }
}

/** Asks the member whether a partner app may know them. */
export async function handleSSOLogin(path: string) {
  const partner = readPartner(path.slice(1))
  NavigationService.navigate('SSOLogin', { ...partner, token: await getUserLogin() })
}
