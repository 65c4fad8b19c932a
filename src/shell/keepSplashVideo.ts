import type { NavigationAction, NavigationState, Router } from '@react-navigation/native'
import { returnToOpenRoute } from './returnToOpenRoute'

/**
 * For the stack of the splash video: "back" leaves the app instead of the video. If the video never ended,
 * links and messages would wait for ever.
 */
export function keepSplashVideo<State extends NavigationState, Action extends NavigationAction>(
  router: Router<State, Action>,
): Partial<Router<State, Action>> {
  const { getStateForAction } = returnToOpenRoute(router)
  return {
    getStateForAction(state, action, options) {
      const isVideoOn = state.routes[state.index]?.name === 'VideoSplashScreen'
      if (isVideoOn && action.type === 'GO_BACK') return null
      return getStateForAction!(state, action, options)
    },
  }
}
