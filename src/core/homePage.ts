/*
 * Returns the app to its start by replacing the whole navigation state with a fresh `RootStack`,
 * and can then open `Home`.
 */
import { CommonActions, type NavigationAction } from '@react-navigation/native'
import { NavigationService } from './navigation'
import type { CampaignData } from './reports/analytics'

declare module './navigation' {
  interface RouteParams {
    Home: { adobeDeeplinkData?: CampaignData | null } | undefined
  }
}

type Navigation = { dispatch: (action: NavigationAction) => void }

/** Rebuilds the tabs and closes everything that is open. */
export function resetTabs(navigation: Navigation | null = NavigationService.getNavigator()) {
  navigation?.dispatch(CommonActions.reset({ index: 0, routes: [{ name: 'RootStack' }] }))
}

export function redirectToHomePage(navigation: Navigation) {
  // The reset must come first: done after `navigate`, it would discard the route just opened,
  // along with its params.
  resetTabs(navigation)
  NavigationService.navigate('Home')
}
