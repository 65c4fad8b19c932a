import type { NavigationState, PartialState } from '@react-navigation/native'

/** How many times "back" closes something before it leaves the app. */
export function countOpenScreens(state: NavigationState | PartialState<NavigationState>): number {
  const index = state.index ?? state.routes.length - 1
  const inside = state.routes[index]?.state
  const open = inside ? countOpenScreens(inside) : 0
  if (state.type !== 'tab') return index + open
  // From any other tab, "back" leads to the first one, which may have open screens as well.
  const firstTab = state.routes[0]?.state
  return index === 0 ? open : open + 1 + (firstTab ? countOpenScreens(firstTab) : 0)
}
