import {
  CommonActions,
  type NavigationAction,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { afterSplash } from './splash'

/**
 * Every route's parameters. Each feature adds its own by declaration merging, beside the screen:
 *
 *     declare module '@/core/navigation' {
 *       interface RouteParams { LockerList: { mallId: number } }
 *     }
 */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface RouteParams {}

export type RouteName = Extract<keyof RouteParams, string>

/** The same as a plain type, which the navigation library's types need. */
export type ParamList = { [Name in RouteName]: RouteParams[Name] }

export type ScreenProps<Name extends RouteName> = NativeStackScreenProps<ParamList, Name>

export type ParamsArgument<Params> = undefined extends Params ? [params?: Params] : [params: Params]

type TopLevelNavigator = { dispatch: (action: NavigationAction) => void }

type AnyNavigationState = NavigationState | PartialState<NavigationState>

let topLevelNavigator: TopLevelNavigator | null = null

/** For code that knows the whole way to a page. Waits for the end of the splash video. */
export const move = (action: NavigationAction) =>
  afterSplash(() => topLevelNavigator?.dispatch(action))

/** Navigation for code that is not a screen. */
export const NavigationService = {
  setTopLevelNavigator(navigator: TopLevelNavigator | null) {
    topLevelNavigator = navigator
  },
  getNavigator(): TopLevelNavigator | null {
    return topLevelNavigator
  },
  navigate<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<RouteParams[Name]>) {
    move(CommonActions.navigate(name, params))
  },
  /** For links and messages. Opens a page over all others, while `navigate` returns to some that are open below. */
  open<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<RouteParams[Name]>) {
    move(CommonActions.navigate(name, params, { merge: false }))
  },
  goBack() {
    move(CommonActions.goBack())
  },
  getActiveRouteName(state: AnyNavigationState | undefined): RouteName | undefined {
    const route = state?.routes[state.index ?? state.routes.length - 1]
    return route?.state
      ? NavigationService.getActiveRouteName(route.state)
      : (route?.name as RouteName | undefined)
  },
}
