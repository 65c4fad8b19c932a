import { resetTabs } from '@/core/homePage'
import { NavigationService } from '@/core/navigation'
import type { Bought } from '@/features/account/spending/bought'

/** The tab of the member's own events. */
export const MY_EVENT_TAB_INDEX = 2

/**
 * Leads from an enrolment to the member's own events, the new one first: there is no way back into it, in
 * any tab.
 */
export function showMyEvents(bought?: Bought) {
  resetTabs()
  NavigationService.open('EventMainScreen', { tabIndex: MY_EVENT_TAB_INDEX, bought })
}
