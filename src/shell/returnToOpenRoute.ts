import type { NavigationAction, NavigationState, Router } from '@react-navigation/native'

/** Nothing of a web page holds for the next one, least of all that it has no header to close it. */
const startsAfresh = ({ payload }: NavigationAction) => {
  const { name, merge } = payload as { name: string; merge?: boolean }
  return name === 'Browser' || merge === false
}

/** A page that has told how a payment ended is spent: the next payment needs its own. */
const opensAnother = ({ payload }: NavigationAction) =>
  ['PaymentGatewayWebview', 'PaymentResponsePage'].includes((payload as { name: string }).name)

/**
 * Lets a stack go back to a route that is already open in it, with the new parameters laid over the
 * route's own. The library by itself opens a second copy on top, and "back" leads through both.
 */
export function returnToOpenRoute<State extends NavigationState, Action extends NavigationAction>(
  router: Router<State, Action>,
): Partial<Router<State, Action>> {
  return {
    getStateForAction(state, action, options) {
      if (action.type !== 'NAVIGATE' || opensAnother(action)) {
        return router.getStateForAction(state, action, options)
      }
      const payload = { ...action.payload, pop: true, merge: !startsAfresh(action) }
      return router.getStateForAction(state, { ...action, payload }, options)
    },
  }
}
