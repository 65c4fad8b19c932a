import { NavigationService } from '@/core/navigation'
import { getUserLogin } from '@/core/session/session'

type MemberRoute = 'More' | 'PointsBalance' | 'Receipt' | 'MyPaymentWallet'

/** Opens a page of the member zone, by way of the login where it is needed. */
export async function handleLoginRequire(route: MemberRoute, redirectUrl?: string) {
  if (await getUserLogin()) NavigationService.navigate(route)
  else NavigationService.navigate('Login', { nextRouteToReplace: route, redirectUrl })
}
