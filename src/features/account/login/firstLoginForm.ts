import { resetTabs } from '@/core/homePage'
import { NavigationService } from '@/core/navigation'

/** It has to be filled in, wherever the member is by now, and nothing else stays open. */
export function openFirstLoginForm() {
  const navigator = NavigationService.getNavigator()
  if (navigator) resetTabs(navigator)
  NavigationService.navigate('EditProfile', { editNameOnly: true })
}
