import { type LinkHandler, orHome } from '@/core/links/linkHandler'
import { NavigationService } from '@/core/navigation'
import { getUserLogin } from '@/core/session/session'
import { readPartner } from './sso/partnerMessages'

async function openPartnerLogin(path: string) {
  const partner = await readPartner(path.slice(1))
  const token = await getUserLogin()
  return () => NavigationService.open('SSOLogin', { ...partner, token })
}

export const accountLinks: Record<string, LinkHandler> = { sso: orHome(openPartnerLogin) }
