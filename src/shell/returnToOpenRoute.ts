import type { NavigationAction, NavigationState, Router } from '@react-navigation/native'

/** Nothing of a web page holds for the next one, least of all that it has no header to close it. */
const startsAfresh = ({ payload }: NavigationAction) => {
  const { name, merge } = payload as { name: string; merge?: boolean }
  return name === 'Browser' || merge === false
}

/** A page that has told how a payment ended is spent: the next payment needs its own. */
const opensAnother = ({ payload }: NavigationAction) =>
  ['PaymentGatewayWebview', 'PaymentResponsePage'].includes((payload as { name: string }).name)

/** A page that asks for a login waits under it, also where an older form lies below the page. */
const asksForLogin = ({ payload }: NavigationAction, { routes }: NavigationState) =>
  (payload as { name: string }).name === 'Login' && routes.at(-1)?.name !== 'Login'

/** A web page or a login leads to a new hub of restaurants, also where it was opened from one. */
const leavesOlderCopy = ({ type, payload }: NavigationAction) =>
  type === 'REPLACE' && (payload as { name: string }).name === 'DiningMainScreen'

/** Only the page on top stays of all that have its name. */
function dropOlderCopies<State extends { routes: readonly { name: string }[] }>(state: State) {
  const { name } = state.routes.at(-1)!
  const routes = state.routes.filter((route, place, { length }) => {
    return route.name !== name || place === length - 1
  })
  return { ...state, routes, index: routes.length - 1 }
}

/**
 * Lets a stack go back to a route that is already open in it, with the new parameters laid over the
 * route's own. The library by itself opens a second copy on top, and "back" leads through both.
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
      if (action.type !== 'NAVIGATE' || opensAnother(action) || asksForLogin(action, state)) {
        return router.getStateForAction(state, action, options)
      }
      const payload = { ...action.payload, pop: true, merge: !startsAfresh(action) }
      return router.getStateForAction(state, { ...action, payload }, options)
    },
  }
}
