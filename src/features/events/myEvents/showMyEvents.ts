import { NavigationService } from '@/core/navigation'
import type { Bought } from '@/features/account/spending/bought'

/** The tab of the member's own events. */
export const MY_EVENT_TAB_INDEX = 2

/**
 * Opens the member's own events after an enrolment or a check-in, with the new one first. The finished pages
 * are closed, so that "back" leads to the first page of their tab. Other tabs are not changed.
 */
export function showMyEvents(navigation: { popToTop: () => void }, bought?: Bought) {
  navigation.popToTop()
  NavigationService.open('EventMainScreen', { tabIndex: MY_EVENT_TAB_INDEX, bought })
}
