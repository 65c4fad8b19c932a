import { StackActions } from '@react-navigation/native'
import { NavigationService, type RouteName, type RouteParams } from '@/core/navigation'

/** Where a payment or the registration of a card leads to. */
export type PaymentFinishRedirect = {
  redirectSuccessPage?: RouteName
  redirectFailurePage: RouteName
  /** For the page after a failure. */
  redirectParams?: object
}

/** Opens a route whose name comes with its parameters. One that is open already gets these on top of its own. */
export const openRoute = (name: RouteName, params?: object) =>
  (NavigationService.navigate as (name: RouteName, params?: object) => void)(name, params)

/**
 * Ends a food order on the partner's own page. The payment pages close before: who went back to them
 * would be told that an order which is paid can't be paid.
 */
export function showOrderPage(page: RouteParams['Browser']) {
  NavigationService.getNavigator()?.dispatch(StackActions.popToTop())
  NavigationService.navigate('Browser', page)
}
