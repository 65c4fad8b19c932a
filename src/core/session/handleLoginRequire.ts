import { CommonActions } from '@react-navigation/native'
import type { Finding } from '@/core/links/linkHandler'
import { NavigationService, type RouteName, type RouteParams } from '@/core/navigation'
import { getUserLogin } from './session'

/** A route's parameters, or a function that loads them after the login. */
type Given<Params> = Params | (() => Promise<Params>)

type Arguments<Params> = undefined extends Params
  ? [params?: Given<Params>, redirectUrl?: string]
  : [params: Given<Params>, redirectUrl?: string]

/** For links, which open the page later, or not at all if something else was opened meanwhile. */
export async function findMemberPage<Name extends RouteName>(
  route: Name,
  ...[params, redirectUrl]: Arguments<RouteParams[Name]>
): Promise<Finding> {
  if (await getUserLogin()) {
    const found = typeof params === 'function' ? await params() : params
    return () =>
      NavigationService.getNavigator()?.dispatch(
        CommonActions.navigate(route, found, { merge: false }),
      )
  }
  const next =
    typeof params === 'function' ? { nextRouteParamsCallback: params } : { nextRouteParams: params }
  return () => NavigationService.open('Login', { nextRouteToReplace: route, redirectUrl, ...next })
}

/**
 * Opens a page for members. A guest logs in first, and then finds the page in the place of the login:
 *
 *     await handleLoginRequire('LockerRental', { lockerId })
 *
 * `redirectUrl` is the path of a link to a member's page of the cinema, which goes first.
 */
export async function handleLoginRequire<Name extends RouteName>(
  route: Name,
  ...rest: Arguments<RouteParams[Name]>
) {
  const open = await findMemberPage(route, ...rest)
  open()
}
