import { NavigationService, type RouteName } from '@/core/navigation'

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
