import { CommonActions, type NavigationAction } from '@react-navigation/native'
import type { CampaignData } from './analytics'
import { NavigationService } from './navigation'

declare module './navigation' {
  interface RouteParams {
    Home: { adobeDeeplinkData?: CampaignData | null } | undefined
  }
}

/** Builds the tabs anew and shows the home page. */
export function redirectToHomePage(navigation: { dispatch: (action: NavigationAction) => void }) {
  navigation.dispatch(CommonActions.reset({ index: 0, routes: [{ name: 'RootStack' }] }))
  NavigationService.navigate('Home')
}
