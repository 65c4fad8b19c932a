import { type LinkHandler, orHome } from '@/core/links/linkHandler'
import { NavigationService } from '@/core/navigation'
import { getUserLogin } from '@/core/session/session'
import { ssoIV, ssoSecureKey } from '@/core/settings/ssoCipher'

const fromBase64 = (text: string) => Uint8Array.from(atob(text), letter => letter.charCodeAt(0))

/** What a partner app says of itself. Fails for a text that no partner can have sent. */
async function readPartner(payload: string) {
  const { cbc } = await import('@noble/ciphers/aes')
  const encoder = new TextEncoder()
  const cipher = cbc(encoder.encode(ssoSecureKey), encoder.encode(ssoIV))
  const text = new TextDecoder().decode(cipher.decrypt(fromBase64(payload)))
  const [apiKey, appId, urlSchema] = text.split(',')
  if (!apiKey || !appId || !urlSchema) throw new Error('The partner does not say who it is.')
  return { apiKey, appId, urlSchema }
}

/** Asks the member whether a partner app may know them. */
async function openPartnerLogin(path: string) {
  const partner = await readPartner(path.slice(1))
  NavigationService.open('SSOLogin', { ...partner, token: await getUserLogin() })
}

export const accountLinks: Record<string, LinkHandler> = { sso: orHome(openPartnerLogin) }
