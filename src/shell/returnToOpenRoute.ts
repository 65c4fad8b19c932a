import type { NavigationAction, NavigationState, Router } from '@react-navigation/native'
import type { RouteName } from '@/core/navigation'

const targetOf = ({ payload }: NavigationAction) => payload as { name: RouteName; merge?: boolean }

/** Whether the page forgets its old parameters. A new web page could otherwise stay without a header. */
const startsAfresh = (action: NavigationAction) => {
  const { name, merge } = targetOf(action)
  return name === 'Browser' || merge === false
}

/** Each payment needs a page of its own, as these pages handle only one result. */
const opensAnother = (action: NavigationAction) => {
  const { name } = targetOf(action)
  return name === 'PaymentGatewayWebview' || name === 'PaymentResponsePage'
}

/** A login opens over the page that asks for it. A return to an older form would close that page. */
const asksForLogin = (action: NavigationAction, { routes }: NavigationState) => {
  const { name } = targetOf(action)
  return name === 'Login' && routes.at(-1)?.name !== name
}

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

/** Goes back to a route that is already open, where the library would open a second copy on top. */
export function returnToOpenRoute<State extends NavigationState, Action extends NavigationAction>(
  router: Router<State, Action>,
): Partial<Router<State, Action>> {
  return {
    getStateForAction(state, action, options) {
      if (leavesOlderCopy(action)) {
        const next = router.getStateForAction(state, action, options)
        return next && dropOlderCopies(next)
      }
      if (action.type !== 'NAVIGATE' || opensAnother(action) || asksForLogin(action, state)) {
        return router.getStateForAction(state, action, options)
      }
      const payload = { ...action.payload, pop: true, merge: !startsAfresh(action) }
      return router.getStateForAction(state, { ...action, payload }, options)
    },
  }
}
