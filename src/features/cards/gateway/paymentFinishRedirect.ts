import { alertDialog } from '@/core/alertDialog'
import { resetTabs } from '@/core/homePage'
import { i18n } from '@/core/language/i18n'
import { NavigationService, type RouteName, type RouteParams } from '@/core/navigation'
import { decodeRedirectUrl } from './paymentUtils'

/** The page after a payment or the registration of a card. */
export type PaymentFinishRedirect = {
  redirectSuccessPage?: RouteName
  redirectFailurePage: RouteName
  /** For the page after a failure. */
  redirectParams?: object
}

/**
 * Opens a route by a name that is only known at run time. If the route is open, the new parameters are merged
 * into its own.
 */
export const openRoute = (name: RouteName, params?: object) =>
  (NavigationService.navigate as (name: RouteName, params?: object) => void)(name, params)

/**
 * Opens the partner's page at the end of a food order. The payment pages are closed first, in all tabs,
 * because going back to them would show an error for the paid order.
 */
export function showOrderPage(page: RouteParams['Browser']) {
  resetTabs()
  NavigationService.navigate('Browser', page)
}

/**
 * Opens the partner's page that continues with a paid order. Not every answer contains its address; without
 * it, the app itself says that the order is paid.
 */
export function showPaidOrder(redirectUrl = '') {
  const webUrl = decodeRedirectUrl(redirectUrl)
  if (webUrl) return showOrderPage({ webUrl, isFoodOrderingAction: true })
  resetTabs()
  NavigationService.navigate('DiningMainScreen')
  alertDialog('', i18n.t('txt_payment_success_title'))
}
