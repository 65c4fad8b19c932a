import { resetTabs } from '@/core/homePage'
import { NavigationService } from '@/core/navigation'

/** It has to be filled in, wherever the member is by now, and nothing else stays open. */
export function openFirstLoginForm() {
  resetTabs()
  NavigationService.navigate('EditProfile', { editNameOnly: true })
}
