import type { NavigationAction, NavigationState, Router } from '@react-navigation/native'
import type { RouteName } from '@/core/navigation'
import { returnToOpenRoute } from './returnToOpenRoute'

const video: RouteName = 'VideoSplashScreen'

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
      const isVideoOn = state.routes[state.index]?.name === video
      if (isVideoOn && action.type === 'GO_BACK') return null
      return getStateForAction!(state, action, options)
    },
  }
}
