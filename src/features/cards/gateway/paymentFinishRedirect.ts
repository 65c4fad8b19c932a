import { alertDialog } from '@/core/alertDialog'
import { resetTabs } from '@/core/homePage'
import { i18n } from '@/core/language/i18n'
import { NavigationService, type RouteName, type RouteParams } from '@/core/navigation'
import { decodeRedirectUrl } from './paymentUtils'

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
 * Ends a food order on the partner's own page. The payment pages close before, in all tabs: who went back
 * to them would be told that an order which is paid can't be paid.
 */
export function showOrderPage(page: RouteParams['Browser']) {
  resetTabs()
  NavigationService.navigate('Browser', page)
}

/**
 * The partner's page goes on with an order that is paid. Its address comes with some answers alone: without
 * it, the app itself says that the order is paid.
 */
export function showPaidOrder(redirectUrl = '') {
  const webUrl = decodeRedirectUrl(redirectUrl)
  if (webUrl) return showOrderPage({ webUrl, isFoodOrderingAction: true })
  resetTabs()
  NavigationService.navigate('DiningMainScreen')
  alertDialog('', i18n.t('txt_payment_success_title'))
}
