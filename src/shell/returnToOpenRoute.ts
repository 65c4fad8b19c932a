import type { NavigationAction, NavigationState, Router } from '@react-navigation/native'
import type { RouteName } from '@/core/navigation'

type Target = { name: RouteName; merge?: boolean }

const targetOf = ({ payload }: NavigationAction) => payload as Target

/** These forget their old parameters. A new web page could otherwise stay without a header. */
const freshPages: RouteName[] = ['Browser', 'PaymentGatewayWebview', 'PaymentResponsePage']

/** These open over the page that asks for them. A return to an older one would close that page. */
const pagesOnTop: RouteName[] = [
  'BiometricEnable',
  'BiometricEnablePage',
  'BiometricLogin',
  'BonusPointsRedemption',
  'Camera',
  'CameraNew',
  'CameraScanner',
  'DishPreOrderDetail',
  'EnrollingConfirmation',
  'Login',
  'LoginConfirm',
  'RedeemConfirm',
  'WixPhotoGallery',
  ...freshPages,
]

/**
 * Links return to these as well. The first two have no way back to a page below, and an older login for a partner
 * would close after the newer one, and tell the partner that nobody is logged in.
 */
const singlePages: RouteName[] = ['Home', 'More', 'SSOLogin']

/** When the dining hub replaces a web page or a login, an older hub may still be open below. */
const leavesOlderCopy = (action: NavigationAction) =>
  action.type === 'REPLACE' && targetOf(action).name === 'DiningMainScreen'

/** Only the page on top stays of all that have its name. */
function dropOlderCopies<State extends { routes: readonly { name: string }[] }>(state: State) {
  const { name } = state.routes.at(-1)!
  const routes = state.routes.filter((route, place, { length }) => {
    return route.name !== name || place === length - 1
  })
  return { ...state, routes, index: routes.length - 1 }
}

/**
 * Goes back to a route that is already open, where the library would open a second copy on top. Links and messages
 * do open one (they don't merge), as a return could close a payment, a form, or the proof that a coupon was used.
 */
export function returnToOpenRoute<State extends NavigationState, Action extends NavigationAction>(
  router: Router<State, Action>,
): Partial<Router<State, Action>> {
  return {
    getStateForAction(state, action, options) {
      if (leavesOlderCopy(action)) {
        const next = router.getStateForAction(state, action, options)
        return next && dropOlderCopies(next)
      }
      if (action.type !== 'NAVIGATE') return router.getStateForAction(state, action, options)
      const { name, merge = true } = targetOf(action)
      const payload = {
        ...action.payload,
        pop: merge ? !pagesOnTop.includes(name) : singlePages.includes(name),
        merge: merge && !freshPages.includes(name),
      }
      return router.getStateForAction(state, { ...action, payload }, options)
    },
  }
}
