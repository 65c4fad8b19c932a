import { CommonActions, StackActions } from '@react-navigation/native'
import { resetTabs } from '@/core/homePage'
import { NavigationService, type ScreenProps } from '@/core/navigation'
import { getStorage, removeStorage } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { getVisitorAddress, VESKUri } from '@/ui/browser/cinemaSite'
import { isTrustedSite } from '@/ui/browser/trustedSites'
import type { LoginParams } from './loginParams'

type Navigation = Pick<
  ScreenProps<'Login'>['navigation'],
  'dispatch' | 'getState' | 'goBack' | 'isFocused'
>

/** Where the login leads: to the start of a tab, back to a page below it, or to one that replaces it. */
type Aim = { name: string; params?: object; way: 'begin' | 'return' | 'replace' }

const home: Aim = { name: 'Home', way: 'begin' }

async function takeStoredRoute(): Promise<string | null> {
  const name = await getStorage(storageKeys.REDIRECT_TO).catch(() => null)
  if (name) void removeStorage(storageKeys.REDIRECT_TO)
  return name
}

/** Anybody can send a link that ends here, so only the cinema's own site gets the member's data and token. */
async function findMemberPage(page: string): Promise<Aim> {
  if (!isTrustedSite(page, [VESKUri])) return home
  const webUrl = await getVisitorAddress(page)
  return { name: 'Browser', params: { title: 'Vesk', webUrl }, way: 'replace' }
}

/** Undefined if the requested route can't be shown. */
async function findAim(params: LoginParams): Promise<Aim | undefined> {
  const { redirectUrl, nextRoute, nextRouteToReplace, nextRouteParamsCallback } = params
  const storedRoute = await takeStoredRoute()
  if (storedRoute) return { name: storedRoute, way: 'return' }
  // The path of a link begins with a slash.
  if (redirectUrl) return findMemberPage(redirectUrl.slice(1))
  if (nextRoute) return { name: nextRoute, way: 'return' }
  if (!nextRouteToReplace) return home
  if (nextRouteParamsCallback) {
    return nextRouteParamsCallback().then(
      found => ({ name: nextRouteToReplace, params: found, way: 'replace' }),
      () => undefined,
    )
  }
  const isTabStart = nextRouteToReplace === 'More' && !params.nextRouteParams
  const way = isTabStart ? 'begin' : 'replace'
  return { name: nextRouteToReplace, params: params.nextRouteParams, way }
}

export async function redirectAfterLogin(params: LoginParams, navigation: Navigation) {
  const aim = await findAim(params)
  if (!aim) return
  const { name, params: given, way } = aim
  const { key: target, routes, routeNames } = navigation.getState()
  const isHeld = routeNames.some(one => one === name)
  const isOpen = routes.some(one => one.name === name)

  if (!navigation.isFocused()) {
    // Another page may have opened over the login. It stays, and only the login below is removed.
    const change = isHeld && !isOpen ? StackActions.replace(name, given) : StackActions.pop()
    navigation.dispatch({ ...change, target })
  } else if (way === 'begin') {
    resetTabs(navigation)
    dispatchAtTop(name)
  } else if (way === 'return' && isOpen) {
    navigation.dispatch(StackActions.popTo(name, undefined, { merge: true }))
  } else if (isHeld) {
    navigation.dispatch(StackActions.replace(name, given))
  } else {
    navigation.goBack()
    dispatchAtTop(name, given)
  }
}

/** Opens a route in whichever stack contains it. */
const dispatchAtTop = (name: string, params?: object) =>
  NavigationService.getNavigator()?.dispatch(CommonActions.navigate(name, params))
