import type { NavigationAction, NavigationState, Router } from '@react-navigation/native'
import type { RouteName } from '@/core/navigation'
import { returnToOpenRoute } from './returnToOpenRoute'

const video: RouteName = 'VideoSplashScreen'

/** "Back" leaves the app instead of the video, as links and messages wait until the video has ended. */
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
