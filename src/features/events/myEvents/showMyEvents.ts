import { NavigationService } from '@/core/navigation'
import type { Bought } from '@/features/account/spending/bought'

export const MY_EVENT_TAB_INDEX = 2

/** After an enrolment or a check-in. Closes the finished pages: "back" then leads to the tab's first page. */
export function showMyEvents(navigation: { popToTop: () => void }, bought?: Bought) {
  navigation.popToTop()
  NavigationService.open('EventMainScreen', { tabIndex: MY_EVENT_TAB_INDEX, bought })
}
