import { NavigationService } from '@/core/navigation'
import type { Bought } from '@/features/account/spending/bought'

/** The tab of the member's own events. */
export const MY_EVENT_TAB_INDEX = 2

/**
 * Leads from an enrolment or a check-in to the member's own events, the new one first. The page that leads
 * there is spent: "back" goes on to the first one of its tab. Other tabs stay as they are.
 */
export function showMyEvents(navigation: { popToTop: () => void }, bought?: Bought) {
  navigation.popToTop()
  NavigationService.open('EventMainScreen', { tabIndex: MY_EVENT_TAB_INDEX, bought })
}
