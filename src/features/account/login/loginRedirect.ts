import { CommonActions, type NavigationAction, StackActions } from '@react-navigation/native'
import { redirectToHomePage, resetTabs } from '@/core/homePage'
import { NavigationService, type ScreenProps } from '@/core/navigation'
import { getStorage, removeStorage } from '@/core/storage'
import { storageKeys } from '@/core/storageKeys'
import { getVisitorAddress, VESKUri } from '@/ui/browser/cinemaSite'
import { isTrustedSite } from '@/ui/browser/trustedSites'
import type { LoginParams } from './loginParams'

type Navigation = ScreenProps<'Login'>['navigation']

async function takeStoredRoute(): Promise<string | null> {
  const name = await getStorage(storageKeys.REDIRECT_TO).catch(() => null)
  if (name) void removeStorage(storageKeys.REDIRECT_TO)
  return name
}

/**
 * Anybody can send a link that ends here. Only the cinema's own site may learn who the member is,
 * the token included.
 */
async function openMemberPage(page: string, navigation: Navigation) {
  if (!isTrustedSite(page, [VESKUri])) return redirectToHomePage(navigation)
  const webUrl = await getVisitorAddress(page)
  // Back from the page, a login that still stood there would ask the member to log in again.
  replaceLogin('Browser', { title: 'Vesk', webUrl }, navigation)
}

/** Puts a route in the place of the login, also one that another tab holds. */
function replaceLogin(name: string, params: object | undefined, navigation: Navigation) {
  if (navigation.getState().routeNames.some(one => one === name)) {
    navigation.dispatch(StackActions.replace(name, params))
  } else {
    navigation.goBack()
    dispatchAtTop(CommonActions.navigate(name, params))
  }
}

const dispatchAtTop = (action: NavigationAction) =>
  NavigationService.getNavigator()?.dispatch(action)

/** Leads a member who has just logged in to where the login was asked for. */
export async function redirectAfterLogin(params: LoginParams, navigation: Navigation) {
  const { redirectUrl, nextRoute, nextRouteToReplace, nextRouteParamsCallback } = params
  const storedRoute = await takeStoredRoute()
  if (storedRoute) {
    navigation.dispatch(CommonActions.navigate(storedRoute))
  } else if (redirectUrl) {
    // The path of a link begins with a slash.
    await openMemberPage(redirectUrl.slice(1), navigation)
  } else if (nextRoute) {
    navigation.dispatch(CommonActions.navigate(nextRoute))
  } else if (nextRouteToReplace && nextRouteParamsCallback) {
    // Without its parameters the route has nothing to show, so the login stays.
    await nextRouteParamsCallback().then(
      routeParams => replaceLogin(nextRouteToReplace, routeParams, navigation),
      () => undefined,
    )
  } else if (nextRouteToReplace === 'More' && !params.nextRouteParams) {
    resetTabs(navigation)
    NavigationService.navigate('More')
  } else if (nextRouteToReplace) {
    replaceLogin(nextRouteToReplace, params.nextRouteParams, navigation)
  } else {
    redirectToHomePage(navigation)
  }
}
