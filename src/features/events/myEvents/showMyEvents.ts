import { resetTabs } from '@/core/homePage'
import { NavigationService } from '@/core/navigation'

/** The tab of the member's own events. */
export const MY_EVENT_TAB_INDEX = 2

/** Leads from an enrolment to the member's own events: there is no way back into it, in any tab. */
export function showMyEvents() {
  resetTabs()
  NavigationService.open('EventMainScreen', { tabIndex: MY_EVENT_TAB_INDEX })
}
