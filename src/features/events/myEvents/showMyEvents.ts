import { resetTabs } from '@/core/homePage'
import { NavigationService } from '@/core/navigation'

/** Leads from an enrolment to the member's own events: there is no way back into it, in any tab. */
export function showMyEvents() {
  const navigator = NavigationService.getNavigator()
  if (navigator) resetTabs(navigator)
  NavigationService.open('EventMainScreen', { tabIndex: 2 })
}
