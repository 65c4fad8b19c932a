import type { RouteName } from './navigation'

export const appWideState = {
  /** The deepest active route, kept by the root component at every navigation. */
  globalRouteName: 'Home' as RouteName | '',
  /** The mall last chosen in a picker; 1 stands for all malls. */
  globalMallId: 1,
  isNonParticipatingMallNameViewVisible: true,
}
