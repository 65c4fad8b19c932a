import { StackActions } from '@react-navigation/native'
import { NavigationService } from '@/core/navigation'

/** Leads from whatever has been finished to the member's own events: there is no way back into it. */
export function showMyEvents() {
  NavigationService.getNavigator()?.dispatch(StackActions.popToTop())
  NavigationService.open('EventMainScreen', { tabIndex: 2 })
}
