import type { LinkContext, LinkHandler } from '@/core/links/linkHandler'
import { NavigationService } from '@/core/navigation'
import { getUserLogin } from '@/core/session/session'
import { store } from '@/core/state'

/** Opens the page on which members pay with point dollars. */
async function openPointDollar(_path: string, { awaitProfile }: LinkContext) {
  if (!(await getUserLogin())) {
    NavigationService.navigate('Login', { nextRouteToReplace: 'CashDollar' })
  } else if (store.getState().memberProfile.memberProfile) {
    NavigationService.navigate('CashDollar')
  } else {
    awaitProfile()
  }
}

export const redemptionLinks: Record<string, LinkHandler> = { pointdollar: openPointDollar }
